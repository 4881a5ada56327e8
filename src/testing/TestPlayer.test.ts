/** Tests of `TestPlayer`, with which other tests play the game. */
import { expect, it } from 'vitest';
import { Minute } from '../core/defs/Constants';
import { Box, Button, Dialog, List, type Node, NodeEvent } from '../engine';
import { RPMgr } from '../framework/RPMgr';
import { BaseMediator } from '../mg/view/common/BaseMediator';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { CmdCode } from '../runtime/net/CmdCode';
import { SocketClient } from '../runtime/net/SocketClient';
import { game } from './game';

/**
 * Builds a small dialog with a list and plays it through `TestPlayer`, which finds controls by
 * name and sends real taps. The buttons and the list write to `taps`, so its order shows which
 * control got a tap and whether the list was selected too. The second test needs no dialog and
 * breaks the connection instead.
 */
let taps: string[];

class Row extends Box {
  readonly btnGet = named(new Button(), 'btnGet', 80);

  constructor() {
    super();
    this.size(400, 100);
    this.addChild(this.btnGet);
    // Reads `dataSource` at the time of the tap, because a list can show another entry in the same
    // cell later.
    this.btnGet.on(NodeEvent.Tap, this, () => taps.push(`get ${this.dataSource}`));
  }
}

class RowsDialog extends BaseMediator {
  static override readonly NAME = 'RowsDialog';
  override readonly layout = Dialog;

  override onInitUI() {
    const list = named(new List(), 'list', 400);
    Object.assign(list, {
      itemRender: Row,
      selectEnable: true,
      selectHandler: (row: number) => taps.push(`row ${row}`),
    });
    list.renderHandler = (row: Row, index: number) => {
      // Sets the button and the badge for every index, not just for 1 and 7, so a reused cell
      // keeps nothing from its previous entry.
      row.btnGet.visible = index !== 1;
      RPMgr.setIcon(index === 7, row.btnGet);
    };
    list.array = Array.from({ length: 9 }, (_, index) => index);
    // Has the same name as the buttons in the list and comes before them. A search without a row
    // must skip it and take the visible button of row 0.
    const hidden = Object.assign(named(new Button(), 'btnGet', 80), { visible: false });
    this.view.size(400, 400).addChild(hidden, list);
  }
}

function named<T extends Node>(node: T, name: string, size: number): T {
  node.name = name;
  node.size(size, size);
  return node;
}

it('taps controls in list entries, sees badges, and closes the screen', async () => {
  taps = [];
  const { player } = await game();
  ViewMgr.it.register([RowsDialog]);
  await player.open('RowsDialog');
  await player.tap('btnGet');
  // Rows are 100 high and the list is 400, so entry 7 is out of sight and `rowOf` has to scroll to
  // it.
  await player.tap('btnGet', { row: 7 });
  // Taps the middle of the row, at 200, 50. The button covers just the first 80 units, so `row 2`
  // is recorded without `get 2`.
  await player.choose('list', 2);
  expect(taps).toEqual(['get 0', 'row 0', 'get 7', 'row 7', 'row 2']);
  expect([7, 8].map((row) => player.hasBadge('btnGet', { row }))).toEqual([true, false]);
  expect(player.sees('btnGet', { row: 1, list: 'list' })).toBe(false);
  await expect(player.tap('btnGet', { row: 9 })).rejects.toThrow('RowsDialog shows no btnGet in row 9 of a list');
  await player.close();
  expect(player.screen).toBe('');
});

it('lets the client reconnect after its connection has broken', async () => {
  const { player, server } = await game();
  server.cut(player.id);
  await player.wait(Minute);
  expect(server.isOnline(player.id)).toBe(true);
  await SocketClient.it.send(CmdCode.HeartBeat);
});
