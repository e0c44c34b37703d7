/*
 * Decides which refine criteria a popup offers for a page and a kind of object, and keeps the
 * material-only choice apart from most of the others. OffersOf turns page and kind into a set of
 * flags, and ShowThoseOf shows or hides each part by them. OnCreate connects the parts once;
 * Initialize then gives each the popup's working copy and applies the visibility. Loading and
 * resetting run over InOrderOfLoading, so a part missing from that list gets neither.
 */
#include "game/view/card_list/refine/CardRefinePopupParts.h"

#include "game/global/ContentsBlocker.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardList {

PREFAB("Prefab/Varek/CommonPopup/CardRefinePopupParts", CardRefinePopupParts);

namespace {

using Kind = CollectionObjectType;
using Page = CardPageType;

// One bit for each group of criteria, so that a set of them fits into an int and can be joined
// with | and cut with &.
enum Offer {
  Attribute = 1 << 0,
  WeaponType = 1 << 1,
  ProtectorType = 1 << 2,
  Rarity = 1 << 3,
  AllRarities = 1 << 4,
  Special = 1 << 5,  // special effects and infinite evolution
  ProtectorAnniversary = 1 << 6,
  MaterialType = 1 << 7,
  Lock = 1 << 8,
  OnlyMaterial = 1 << 9,
  WeaponSkill = 1 << 10,
};

// The flags of one kind: always holds on each page, and at most one of the other two is added,
// depending on the page. Fields left out are 0 and add nothing.
struct Offers {
  Kind kind;
  int always;
  int amongMaterials = 0;  // of a merge
  int elsewhere = 0;       // but in the collection
};
constexpr Offers offersByKind[] = {
    {Kind::Weapon, Attribute | WeaponType | Rarity | WeaponSkill, OnlyMaterial | AllRarities | Special, Lock},
    {Kind::Protector, ProtectorType | Rarity, OnlyMaterial | AllRarities | ProtectorAnniversary, Lock},
    {Kind::NightMare, Attribute | Rarity, OnlyMaterial | AllRarities, Lock},
    {Kind::Material, Rarity | MaterialType | Lock | AllRarities},
    {Kind::NightmareSearch, Attribute | Rarity, OnlyMaterial | AllRarities},
    {Kind::RecycleGacha, Attribute | WeaponType | Lock | WeaponSkill},
    {Kind::LimitBreakGachaWeapon, Attribute | WeaponType | WeaponSkill},
    {Kind::LimitBreakGachaNightmare, Attribute}};
// Here weapons also get the Special criteria, which their row grants only among merge materials.
constexpr Page pagesWithSpecialWeapons[] = {Page::MainDeck,       Page::SubDeck,       Page::MergeBase,
                                            Page::LimitBreakBase, Page::EvolutionBase, Page::StorageStore,
                                            Page::StorageRestore};

// Starts from the kind's row, adds what the page brings and takes away last, so a removal wins
// over any grant. A weapon on MainDeck gets Attribute, WeaponType, Rarity and WeaponSkill, then
// Lock, then Special. On SurplusEquipmentRecycl it ends with Rarity, WeaponSkill and Lock.
int OffersOf(Page page, Kind kind) {
  const auto row = std::ranges::find(offersByKind, kind, &Offers::kind);
  // A kind without a row offers nothing by flag; parts that depend on the page alone can still
  // appear.
  if (row == std::end(offersByKind)) return 0;
  int offers = row->always;
  // The collection adds neither set, so Lock is missing there for weapons but present for
  // materials, which have it in always.
  if (page != Page::Collection) offers |= page == Page::MergeMaterial ? row->amongMaterials : row->elsewhere;
  if (kind == Kind::Weapon && std::ranges::count(pagesWithSpecialWeapons, page)) offers |= Special;
  if (page == Page::SurplusEquipmentRecycl) offers &= ~(Attribute | WeaponType);
  if (page == Page::SurplusEquipmentRecyclSelection) offers &= ~(Rarity | Lock);
  return offers;
}

// Tells whether any card of the kind has rarity LL, so that the button is offered only where it
// can match something. The search stops at the first hit.
bool HasHighestRarity(Kind kind) {
  // Cards are compared by their own type, and for this search they are counted as NightMare.
  if (kind == Kind::NightmareSearch) kind = Kind::NightMare;
  return std::ranges::any_of(CardMstModelRepository::GetAll(), [kind](const CardMstModel& card) {
    return card->rarity == static_cast<int>(CardRarity::LL) && card->cardType == static_cast<int>(kind);
  });
}

}  // namespace

// The shared list for connecting, loading and resetting the parts. Its entries are called without
// a null check, so each must be wired.
CardRefineCriteria::Parts CardRefineCriteria::InOrderOfLoading() const {
  return {acquiredParts,
          attributeParts,
          weponTypeParts,
          protectorTypeParts,
          rarityParts,
          specialEffectParts,
          raidSpecialEffectParts,
          infiniteEvolutionParts,
          weaponAnniversaryParts,
          protectorAnniversaryParts,
          materialTypeParts,
          lockParts,
          materialCardButtonParts,
          weponQuestSkillParts,
          weponFrontSkillParts,
          weponAutoSkillParts,
          weponLimitBreakSkillParts,
          protectorAttributeParts,
          protectorWeponTypeParts,
          protectorSetEffectTypeParts,
          limitBreakSameWeaponOnlyParts,
          limitBreakSameArtOnlyParts,
          limitBreakGachaTargetParts};
}

void CardRefineCriteria::ShowThoseOf(Page page, Kind kind) {
  // True if at least one of the wanted bits is set, so joined flags mean "either", not "both".
  const auto has = [offers = OffersOf(page, kind)](int wanted) { return (offers & wanted) != 0; };
  // Hidden parts are listed as well, so that their visibility is set here and does not rest on the
  // prefab. The same popup serves different pages and kinds.
  const std::pair<Ref<Component>, bool> parts[] = {
      {acquiredParts, page == Page::Collection},
      {limitBreakGachaTargetParts, page == Page::LimitBreakGacha},
      {limitBreakSameWeaponOnlyParts, page == Page::LimitBreakBase && kind == Kind::Weapon},
      {limitBreakSameArtOnlyParts, page == Page::LimitBreakBase && kind == Kind::NightMare},
      {materialCardButtonParts, has(OnlyMaterial)},
      {attributeParts, has(Attribute)},
      {weponTypeParts, has(WeaponType)},
      {protectorTypeParts, has(ProtectorType)},
      {rarityParts, has(Rarity)},
      {materialTypeParts, has(MaterialType)},
      {lockParts, has(Lock)},
      {specialEffectParts, has(Special)},
      {infiniteEvolutionParts, has(Special)},
      {protectorAnniversaryParts, has(ProtectorAnniversary)},
      {weponQuestSkillParts, has(WeaponSkill)},
      {weponFrontSkillParts, has(WeaponSkill)},
      {weponAutoSkillParts, has(WeaponSkill)},
      {weponLimitBreakSkillParts, has(WeaponSkill) && ContentsBlocker::Instance().IsContentAvailable(
                                                          ContentsBlocker::ContentsBlockLimitBreakText)},
      {protectorAttributeParts, has(ProtectorType)},
      {protectorWeponTypeParts, has(ProtectorType)},
      {protectorSetEffectTypeParts, has(ProtectorType)},
      {raidSpecialEffectParts, false},
      {weaponAnniversaryParts, false},
      {nightmareEffectTypeParts, false}};
  for (const auto& [part, isShown] : parts) Card::ShowPart(part, isShown);

  // The single buttons within the rarity part. For a weapon on MainDeck, C and B are off, A and S
  // are on, and LL depends on the cards. Among merge materials AllRarities brings in C and B;
  // protectors have B on each page through ProtectorType.
  const std::pair<CardRefineRarity, bool> rarities[] = {{CardRefineRarity::C, has(OnlyMaterial | AllRarities)},
                                                        {CardRefineRarity::B, has(ProtectorType | AllRarities)},
                                                        {CardRefineRarity::A, page != Page::SurplusEquipmentRecycl},
                                                        {CardRefineRarity::S, page != Page::SurplusEquipmentRecycl},
                                                        {CardRefineRarity::LL, HasHighestRarity(kind)}};
  for (const auto& [rarity, isShown] : rarities) rarityParts->row->SetOffered(static_cast<int>(rarity), isShown);
}

void CardRefinePopupParts::OnCreate() {
  const auto& all = *scrollView->criteria;
  // Choosing in one of these leaves the material-only choice as it is, because no handler is added
  // to them below.
  const CardRefineCriteria::Parts goWithOnlyMaterial = {all.acquiredParts, all.limitBreakGachaTargetParts,
                                                        all.limitBreakSameWeaponOnlyParts,
                                                        all.limitBreakSameArtOnlyParts, all.weponFrontSkillParts};
  for (const auto& part : all.InOrderOfLoading()) {
    // Fixed for each part when it is connected: the material button passes true, the other
    // connected parts false.
    const bool isOnlyMaterial = part.Get() == all.materialCardButtonParts.Get();
    if (!std::ranges::count(goWithOnlyMaterial, part))
      part->onChosen.Add([this, isOnlyMaterial] { SetIsOnlyMaterial(isOnlyMaterial); });
  }
  resetButton->onClick.Add([this] { OnSetAllResetButton(); });
}

void CardRefinePopupParts::Initialize() {
  // All parts get the same model, the one that Confirm stores.
  for (const auto& part : scrollView->criteria->InOrderOfLoading()) part->SetButtonList(cardListExtensionModel);
  scrollView->criteria->ShowThoseOf(cardPageType, objectType);
}

void CardRefinePopupParts::SetIsOnlyMaterial(bool isOnlyMaterial) {
  const auto& all = *scrollView->criteria;
  // The comparison picks the side to clear. With true, each part except the material button is
  // reset; with false, only the material button is.
  for (const auto& part : all.InOrderOfLoading())
    if ((part.Get() == all.materialCardButtonParts.Get()) != isOnlyMaterial) part->OnSetAllResetButton();
}

void CardRefinePopupParts::OnSetAllResetButton() {
  for (const auto& part : scrollView->criteria->InOrderOfLoading()) part->OnSetAllResetButton();
}

}  // namespace Varek::View::CardList
