/**
 * Websites on which the client runs. Each has an environment, such as `internal` or `release`, and may belong to a
 * region or partner.
 */
export enum eWebsiteType {
  internal = 1,
  external_test = 2,
  external_test_gd = 3,
  release = 4,
  release_gd = 5,
  external_test_jc = 6,
  release_jc = 7,
  external_test_kr = 8,
  release_kr = 9,
  external_test_vn = 10,
  release_vn = 11,
  check_hk_mac_tw = 12,
  external_test_pvhk = 13,
  release_pvhk = 14,
  external_test_pvcn = 15,
  release_pvcn = 16,
  release_pvcn_ios = 17,
  external_test_nlhk = 18,
  release_nlhk = 19,
  external_test_ios_nlhk = 20,
  release_ej = 21,
}
