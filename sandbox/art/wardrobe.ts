/** The kinds of clothing: their type ids, and the slot of the dress-up figure that shows them. */

export interface ClothingKind {
  type: number;
  name: string;
  /** Slots whose names the client knows: "sz" covers the bodice, "xz" the petticoat, "cq" both. */
  slot: string;
  piece:
    | 'hair'
    | 'dress'
    | 'coat'
    | 'top'
    | 'skirt'
    | 'stockings'
    | 'shoes'
    | 'shawl'
    | 'headdress'
    | 'earrings'
    | 'necklace'
    | 'held';
}

export const clothingKinds: readonly ClothingKind[] = [
  { type: 1, name: '发型', slot: 'fx', piece: 'hair' },
  { type: 2, name: '长裙', slot: 'cq', piece: 'dress' },
  { type: 3, name: '外套', slot: 'wt', piece: 'coat' },
  { type: 4, name: '上装', slot: 'sz', piece: 'top' },
  { type: 5, name: '下装', slot: 'xz', piece: 'skirt' },
  { type: 6, name: '袜子', slot: 'wz', piece: 'stockings' },
  { type: 7, name: '鞋子', slot: 'xie', piece: 'shoes' },
  { type: 8, name: '披帛', slot: 'pb', piece: 'shawl' },
  { type: 9, name: '头饰', slot: 'ts', piece: 'headdress' },
  { type: 10, name: '耳饰', slot: 'es', piece: 'earrings' },
  { type: 11, name: '项链', slot: 'xl', piece: 'necklace' },
  { type: 12, name: '手持', slot: 'sc', piece: 'held' },
];
