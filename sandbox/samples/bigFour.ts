/**
 * Sample data with which `npm run shot` draws the screens of the talent exchange, where players get talents (staff
 * members) for special items.
 */
export const BigFourView = () => 1;
export const BigFourView$beauties = () => 2;
export const BigFourSkillDescDialog = () => ({
  icon: 'skill_11',
  name: '笑脸迎客',
  desc: '所在店铺的收益提升2%',
});
