/*
 * Moves the sort and filter settings of card pages between flat database rows and models that
 * group them in maps, stores them in the local database, and tells whether a list's filters are in
 * use. One table, ForEachColumn, serves both directions: the constructor runs it to fill a model
 * from a row, ToRecord to fill a row from a model. The repository finds a page by a key made from
 * page type and object type. A page without a row gets a default one when it is asked for through
 * GetByCardListExtensionMstId, so that read can also write.
 */
#include "game/model/card/CardListExtensionModel.h"

#include "game/config/LoadedConfig.h"
#include "game/data/card/CardListExtensionRecord.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::Model::Card {

namespace {

using Row = Data::Card::CardListExtensionRecord;

// Spaces the page types ten apart in the primary key, which leaves the last digit to object types
// from 0 to 9. Saved rows carry keys made with this number, so with another value their pages
// would be looked up under keys that the rows don't have.
constexpr int cardPageTypeCoefficient = 10;

// Copies each setting between a model and its row, in the one or the other direction.
class Transfer {
 public:
  // Names the side that is written. The other side is only read, except that a family in the model
  // gains the entries it lacks in either direction.
  enum class To { Model, Row };
  // Not explicit, so that the braces {Transfer::To::Model, row} in the calls below can build the
  // argument.
  Transfer(To target, Row& row) : target(target), row(row) {}

  // Handles a single setting. Value and Column are deduced apart because the model holds enums
  // where the row holds ints: CardOrderType::Descending goes out as its int and is cast back on
  // the way in. The cast checks no range, so a stored number without an enumerator comes through
  // unchanged.
  template <class Value, class Column>
  void operator()(Value& value, Column Row::* column) const {
    if (target == To::Model) {
      value = static_cast<Value>(row.*column);
    } else {
      row.*column = static_cast<Column>(value);
    }
  }
  // Handles a family by passing each entry on to the operator above. type_identity_t keeps the
  // list out of deduction, so Entry and Value come from the map alone and the braced lists in the
  // table need no type names. Value also fixes the column's type: a map of bool takes bool
  // columns, a map of std::string takes std::string columns.
  template <class Entry, class Value>
  void operator()(std::map<Entry, Value>& family,
                  std::type_identity_t<std::initializer_list<std::pair<Entry, Value Row::*>>> columns) const {
    // operator[] inserts a missing entry as false or as an empty text. This is how the empty maps
    // of a new model get their full set of entries, and why the model can't be const even when the
    // row is the side that is written.
    for (const auto& [entry, column] : columns) (*this)(family[entry], column);
  }

 private:
  To target;
  // Held by reference, so the row must outlive the transfer. The callers below keep the row as a
  // local and the transfer as a temporary of one call.
  Row& row;
};

// The one table of which setting stands in which column, and so of the entries that each family has.
void ForEachColumn(CardListExtensionModel& model, const Transfer& transfer) {
  // The row's key travels like any other setting, so a model that is written back lands on the
  // page it was read from. A setting without a line in this table would be neither loaded nor
  // stored.
  transfer(model.cardListExtensionMstId, &Row::cardListExtensionMstId);
  transfer(model.sortingType, &Row::sortingType);
  transfer(model.sortingOrderType, &Row::sortingOrderType);
  transfer(model.isAcquired, &Row::isAcquired);
  transfer(model.refineCardType, &Row::refineCardType);
  transfer(model.cardNumberViewType, &Row::cardNumberViewType);
  transfer(model.isTarget, &Row::isTarget);
  transfer(model.isLimitBreakSameWeaponOnly, &Row::isLimitBreakSameWeaponOnly);
  transfer(model.isLimitBreakSameArtOnly, &Row::isLimitBreakSameArtOnly);
  transfer(model.SearchString, &Row::searchString);
  {
    using enum CardRefineAttribute;
    // Each family has a block of its own because using enum brings in bare names, and some of them
    // belong to more than one enum: SpecialEffect, Gvg and Other would clash in a shared scope.
    transfer(model.isAttributeTypeDic, {{Fire, &Row::isFire}, {Water, &Row::isWater}, {Wind, &Row::isWind}});
  }
  {
    using enum CardRefineWeapon;
    transfer(model.isWeaponTypeDic, {{Instrument, &Row::isInstrument},
                                     {Grimoire, &Row::isGrimoire},
                                     {Talisman, &Row::isTalisman},
                                     {Stick, &Row::isStick},
                                     {Sword, &Row::isSword},
                                     {Hammer, &Row::isHammer},
                                     {Gun, &Row::isGun},
                                     {Spear, &Row::isSpear}});
  }
  {
    using enum CardRefineProtector;
    transfer(model.isProtectorTypeDic,
             {{Head, &Row::isHead}, {Breast, &Row::isBreast}, {Foot, &Row::isFoot}, {Arm, &Row::isArm}});
  }
  {
    using enum CardRefineRarity;
    transfer(model.isRarityTypeDic, {{C, &Row::isC},
                                     {B, &Row::isB},
                                     {A, &Row::isA},
                                     {S, &Row::isS},
                                     {SS, &Row::isSS},
                                     {L, &Row::isL},
                                     {LL, &Row::isLL}});
  }
  {
    using enum CardReineMaterialType;
    transfer(model.isMaterialTypeDic, {{WeaponMergeMaterial, &Row::isWeaponMaterial},
                                       {ProtectorMergeMaterial, &Row::isProtectorMaterial},
                                       {ArtMergeMaterial, &Row::isArtMaterial},
                                       {FrontSkillMergeMaterial, &Row::isFrontSkillMaterial},
                                       {AutoSkillMergeMaterial, &Row::isAutoSkillMaterial},
                                       {QuestSkillMergeMaterial, &Row::isQuestSkillMaterial},
                                       {ProtectorSkillMergeMaterial, &Row::isProtectorSkillMaterial}});
  }
  {
    using enum CardRefineLock;
    transfer(model.isLockTypeDic, {{Lock, &Row::isLock}, {UnLock, &Row::isUnLock}});
  }
  {
    using enum CardRefineSpecialEffect;
    transfer(model.isSpecialEffectTypeDic,
             {{SpecialEffect, &Row::isSpecialEffect}, {NotSpecialEffect, &Row::isNotSpecialEffect}});
  }
  {
    using enum CardRefineRaidSpecialEffect;
    // The same two entry names as in the block for isSpecialEffectTypeDic, but from another enum
    // and with the raid columns. Swapping the enum or the columns between the two blocks would mix
    // up the filters.
    transfer(model.isRaidSpecialEffectTypeDic,
             {{SpecialEffect, &Row::isRaidSpecialEffect}, {NotSpecialEffect, &Row::isRaidNotSpecialEffect}});
  }
  {
    using enum CardRefineInfiniteEvolution;
    transfer(model.isInfiniteEvolutionTypeDic,
             {{InfiniteEvolution, &Row::isInfiniteEvolution}, {NotInfiniteEvolution, &Row::isNotInfiniteEvolution}});
  }
  {
    using enum CardRefineWeaponAnniversary;
    transfer(model.isWeaponAnniversaryTypeDic,
             {{Anniversary, &Row::isWeaponAnniversary}, {NotAnniversary, &Row::isNotWeaponAnniversary}});
  }
  {
    using enum CardRefineProtectorAnniversary;
    transfer(model.isProtectorAnniversaryTypeDic,
             {{Anniversary, &Row::isProtectorAnniversary}, {NotAnniversary, &Row::isNotProtectorAnniversary}});
  }
  {
    using enum CardRefineWeponAutoSkillType;
    // From here on the maps hold std::string instead of bool, and the column keeps the text
    // itself, not a flag. Nothing here translates it again, so a saved text stays in the language
    // it was saved in.
    transfer(model.CardRefineWeponAutoSkillTypeDic, {{ShortCutSkill_1, &Row::searchWeponAutoSkillName_1},
                                                     {ShortCutSkill_2, &Row::searchWeponAutoSkillName_2},
                                                     {ShortCutSkill_3, &Row::searchWeponAutoSkillName_3},
                                                     {ShortCutSkill_4, &Row::searchWeponAutoSkillName_4},
                                                     {ShortCutSkill_5, &Row::searchWeponAutoSkillName_5},
                                                     {ShortCutSkill_6, &Row::searchWeponAutoSkillName_6}});
  }
  {
    using enum CardRefineWeponLimitBreakSkillBaseType;
    transfer(model.CardRefineWeponLimitBreakSkillBaseTypeDic, {{Quest, &Row::searchWeponLimitBreakSkillBaseQuest},
                                                               {Gvg, &Row::searchWeponLimitBreakSkillBaseGvg},
                                                               {None, &Row::searchWeponLimitBreakSkillBaseNone}});
  }
  {
    using enum CardRefineWeponLimitBreakSkillEffectType;
    transfer(model.CardRefineWeponLimitBreakSkillEffectTypeDic,
             {{PhysicalAttack, &Row::searchWeponLimitBreakSkillEffectPhysicalAttack},
              {PhysicalDefence, &Row::searchWeponLimitBreakSkillEffectPhysicalDefence},
              {MagicalAttack, &Row::searchWeponLimitBreakSkillEffectMagicAttack},
              {MagicalDefence, &Row::searchWeponLimitBreakSkillEffectMagicDefence}});
  }
  {
    using enum CardRefineAttribute;
    // Keyed by the same enum as isAttributeTypeDic, but with an entry for None as well and with
    // columns of its own. Fire as a protector filter is therefore independent of Fire in that
    // other family.
    transfer(model.CardRefineProtectorAttributeDic, {{Fire, &Row::searchProtectorAttributeFire},
                                                     {Water, &Row::searchProtectorAttributeWater},
                                                     {Wind, &Row::searchProtectorAttributeWind},
                                                     {None, &Row::searchProtectorAttributeNone}});
  }
  {
    using enum CardRefineWeapon;
    transfer(model.CardRefineProtectorWeponTypeDic, {{Instrument, &Row::searchProtectorWeponTypeInstrument},
                                                     {Grimoire, &Row::searchProtectorWeponTypeGrimoire},
                                                     {Talisman, &Row::searchProtectorWeponTypeTalisman},
                                                     {Stick, &Row::searchProtectorWeponTypeStick},
                                                     {Sword, &Row::searchProtectorWeponTypeSword},
                                                     {Hammer, &Row::searchProtectorWeponTypeHammer},
                                                     {Gun, &Row::searchProtectorWeponTypeGun},
                                                     {Spear, &Row::searchProtectorWeponTypeSpear}});
  }
  {
    using enum CardRefineProtectorSetEffectType;
    transfer(model.CardRefineProtectorSetEffectTypeDic, {{Beast, &Row::searchProtectorSetEffectTypeBeast},
                                                         {Plant, &Row::searchProtectorSetEffectTypePlant},
                                                         {Golem, &Row::searchProtectorSetEffectTypeGolem},
                                                         {Bird, &Row::searchProtectorSetEffectTypeBird},
                                                         {Ghost, &Row::searchProtectorSetEffectTypeGhost},
                                                         {Lizard, &Row::searchProtectorSetEffectTypeLizard},
                                                         {Oak, &Row::searchProtectorSetEffectTypeOak},
                                                         {Spider, &Row::searchProtectorSetEffectTypeSpider},
                                                         {Wisp, &Row::searchProtectorSetEffectTypeWisp},
                                                         {Snake, &Row::searchProtectorSetEffectTypeSnake},
                                                         {Satan, &Row::searchProtectorSetEffectTypeSatan},
                                                         {Human, &Row::searchProtectorSetEffectTypeHuman},
                                                         {Other, &Row::searchProtectorSetEffectTypeOther}});
  }
  {
    using enum CardRefineNightmareEffectType;
    transfer(model.CardRefineNightmareEffectTypeDic, {{Story, &Row::searchNightmareEffectTypeStory},
                                                      {Gvg, &Row::searchNightmareEffectTypeGvg},
                                                      {Buff, &Row::searchNightmareEffectTypeBuff},
                                                      {Debuff, &Row::searchNightmareEffectTypeDebuff},
                                                      {AttributeUp, &Row::searchNightmareEffectTypeAttributeUp},
                                                      {AttributeDown, &Row::searchNightmareEffectTypeAttributeDown},
                                                      {WeaponUp, &Row::searchNightmareEffectTypeWeaponUp},
                                                      {WeaponDown, &Row::searchNightmareEffectTypeWeaponDown},
                                                      {SPSupport, &Row::searchNightmareEffectTypeSPSupport},
                                                      {SkillAuxiliary, &Row::searchNightmareEffectTypeSkillAuxiliary},
                                                      {Other, &Row::searchNightmareEffectTypeOther}});
  }
  {
    using enum CardRefineSkillKindType;
    transfer(model.CardRefineSkillKindTypeDic, {{Quest, &Row::searchWeaponSkillKindQuest},
                                                {Front, &Row::searchWeaponSkillKindFront},
                                                {Auto, &Row::searchWeaponSkillKindAuto}});
  }
  {
    using enum CardRefineBuffDeBuffSkillEffectType;
    transfer(model.CardRefineBuffDebuffWeaponTypeDic,
             {{PhysicalAttackUp, &Row::searchWeaponEffectPhysicalAttackUp},
              {PhysicalDefenceUp, &Row::searchWeaponEffectPhysicalDefenceUp},
              {MagicalAttackUp, &Row::searchWeaponEffectMagicAttackUp},
              {MagicalDefenceUp, &Row::searchWeaponEffectMagicDefenceUp},
              {PhysicalAttackDown, &Row::searchWeaponEffectPhysicalAttackDown},
              {PhysicalDefenceDown, &Row::searchWeaponEffectPhysicalDefenceDown},
              {MagicalAttackDown, &Row::searchWeaponEffectMagicAttackDown},
              {MagicalDefenceDown, &Row::searchWeaponEffectMagicDefenceDown}});
  }
  {
    using enum CardRefineMaxTargetNumberType;
    transfer(model.CardRefineMaxTargetNumberTypeDic, {{One, &Row::searchWeaponSkillMaxTargetNumberOne},
                                                      {One_Two, &Row::searchWeaponSkillMaxTargetNumberOne_Two},
                                                      {One_Three, &Row::searchWeaponSkillMaxTargetNumberOne_Three},
                                                      {Two, &Row::searchWeaponSkillMaxTargetNumberTwo},
                                                      {Two_Three, &Row::searchWeaponSkillMaxTargetNumberTwo_Three},
                                                      {Three, &Row::searchWeaponSkillMaxTargetNumberThree},
                                                      {Three_Four, &Row::searchWeaponSkillMaxTargetNumberThree_Four}});
  }
}

// Builds the row for a page that has no saved settings. Members not named here keep the defaults
// of the record type.
Row DefaultsOf(int pageId, CardSortingType sortingType) {
  // Designated initializers must follow the order in which the record declares its members, so a
  // further one can't be put just anywhere in this list.
  return {.cardListExtensionMstId = pageId,
          .sortingType = static_cast<int>(sortingType),
          .sortingOrderType = static_cast<int>(CardOrderType::Descending),
          .cardNumberViewType = static_cast<int>(CardNumberViewType::Level)};
}

}  // namespace

// Runs a blank row through the table instead of leaving the maps empty, so that a new model also
// has all the entries that the table lists for its families.
CardListExtensionModel::CardListExtensionModel() : CardListExtensionModel(Row()) {}

CardListExtensionModel::CardListExtensionModel(const Row& record) {
  // Transfer wants a Row& that it could write to, so the const record is copied first, although
  // this direction only reads it.
  Row row = record;
  ForEachColumn(*this, {Transfer::To::Model, row});
}

Row CardListExtensionModel::ToRecord() const {
  Row row;
  // A working copy, since ForEachColumn takes its model by non-const reference and may insert
  // entries into the maps. Without it this method couldn't be const.
  CardListExtensionModel model = *this;
  ForEachColumn(model, {Transfer::To::Row, row});
  return row;
}

// This filter has two parts, the base type and the effect type, and one text in either of them is
// enough to count as on.
bool CardListExtensionModel::isWeponLimitBreakSkillAllOff() const {
  return IsAllOff(CardRefineWeponLimitBreakSkillBaseTypeDic) && IsAllOff(CardRefineWeponLimitBreakSkillEffectTypeDic);
}

// Answers true while raids are disabled, even if a raid switch is still set. The switch itself
// stays as it is and counts again once the config enables raids. The config is looked up on each
// call that finds a switch on; with all of them off, the || stops before it.
bool CardListExtensionModel::isRaidSpecialEffectAllOff() const {
  return IsAllOff(isRaidSpecialEffectTypeDic) || !LoadedConfig::Get<RaidConfig>().isRaidEnableForBattle;
}

// Looks only at attribute, weapon and card type. The RoyalUserService case of isRefineButtonActive
// counts the skill, limit break and target number texts too, so this is not simply its opposite.
bool CardListExtensionModel::isRoyalMedalExchangeRefineAllOff() const {
  return isAttributeAllOff() && isWeaponAllOff() && refineCardType == CardType::None;
}

// Boils the families down to one flag for each kind of filter, then picks the flags that count for
// the list at hand. The page type decides first: LimitBreakGacha and Collection return before the
// switch. Sorting, order and number view take no part, so changing them never turns the button
// active. Example: on a Sale page with only Fire on in isAttributeTypeDic, weapon and nightmare
// become true, so lists of Weapon and NightMare are active while Protector is not.
bool CardListExtensionModel::isRefineButtonActive(CardPageType cardPageType, CollectionObjectType objectType) const {
  using enum CollectionObjectType;
  const bool rarity = !isRarityAllOff(), lock = !isLockAllOff(), kind = refineCardType != CardType::None;
  const bool weapon =
      !(isAttributeAllOff() && isWeaponAllOff() && isWeponQuestSkillAllOff() && isWeponAutoSkillAllOff() &&
        isWeponLimitBreakSkillAllOff() && isBuffDebuffTypeAllOff() && isMaxTargetNumberTypeAllOff());
  const bool protector = !(isProtectorAllOff() && isProtectorAttributeAllOff() && isProtectorWeponTypeAllOff() &&
                           isProtectorSetEffectTypeAllOff());
  // Shares isAttributeTypeDic with weapon above, whereas protector reads a text family of its own
  // for attributes.
  const bool nightmare = !(isAttributeAllOff() && isNightmareEffectTypeAllOff());
  const bool special = !(isSpecialEffectAllOff() && isRaidSpecialEffectAllOff() && isInfiniteEvolutiontAllOff());

  // isTarget counts only on this page type, and rarity, lock and kind don't count here. An object
  // type other than the two gacha ones gets true.
  if (cardPageType == CardPageType::LimitBreakGacha) {
    if (objectType == LimitBreakGachaWeapon) return weapon || isTarget;
    return objectType != LimitBreakGachaNightmare || nightmare || isTarget;
  }
  if (cardPageType == CardPageType::Collection) {
    if (objectType == Weapon) return weapon || rarity || isAcquired;
    if (objectType == Protector) return protector || rarity || isAcquired;
    // For NightMare the filters decide; an object type not handled above gets true whatever is
    // set. A Character list on a Collection page is thus active with no filter on.
    return objectType != NightMare || nightmare || rarity || isAcquired;
  }
  // There is no default label, so a compiler that warns about unhandled enumerators will point
  // here when an object type is added. The types that break have no filters to check and end at
  // return true.
  switch (objectType) {
    case Weapon:
      return weapon || rarity || special || lock || kind || !isWeaponAnniversaryPartsAllOff() ||
             isLimitBreakSameWeaponOnly;
    case Protector: return protector || rarity || lock || kind || !isProtectorAnniversaryPartsAllOff();
    case NightMare: return nightmare || rarity || lock || kind || isLimitBreakSameArtOnly;
    case Material: return rarity || !isMaterialTypeAllOff();
    case NightmareSearch: return nightmare || rarity || kind;
    case RoyalUserService: return weapon || kind;
    // Like Weapon, but without the anniversary switches and isLimitBreakSameWeaponOnly.
    case RecycleGacha: return weapon || rarity || special || lock || kind;
    case Character:
    case LimitBreakGachaWeapon:
    case LimitBreakGachaNightmare:
    case BattleCharacterMultiple: break;
  }
  return true;
}

// Example: page value 3 and object value 2 give 3 * 10 + 2 = 32. Saved rows depend on both enum
// values, so renumbering either enum would attach saved settings to other pages.
int CardListExtensionModel::GetPrimaryKey(CardPageType cardPageType, CollectionObjectType collectionObjectType) {
  return static_cast<int>(cardPageType) * cardPageTypeCoefficient + static_cast<int>(collectionObjectType);
}

// Takes the list by value and moves it on, so a caller that moves its list in saves a copy and
// goes on with the returned one.
CardModels CardListExtensionModel::AddSpecialEffectInfo(CardModels cardModelList) {
  return CardModelRepository::AddSpecialEffectInfoToCardModelList(std::move(cardModelList));
}

CardListExtensionModel CardListExtensionModelRepository::GetByCardListExtension(
    CardPageType cardPageType, CollectionObjectType collectionObjectType, CardSortingType defaultSortingType) {
  return GetByCardListExtensionMstId(CardListExtensionModel::GetPrimaryKey(cardPageType, collectionObjectType),
                                     defaultSortingType);
}

// Returns the saved settings or, for a page without a row, stores defaults and returns those.
// defaultSortingType counts only in the second case: once the row exists, a call with another
// default still gets the saved sorting.
CardListExtensionModel CardListExtensionModelRepository::GetByCardListExtensionMstId(
    int extensionMasterId, CardSortingType defaultSortingType) {
  // The optional is a local about to go out of scope, so its model, with all its maps, is moved
  // out rather than copied.
  if (auto stored = GetOne(extensionMasterId)) return std::move(*stored);
  const Row defaults = DefaultsOf(extensionMasterId, defaultSortingType);
  // Stored before the caller has changed anything, so that GetOne and GetAll find the page from
  // now on.
  SetCardSorting(defaults);
  return CardListExtensionModel(defaults);
}

// Only looks, and writes nothing: a page without a row gives nullopt. If several rows matched, the
// first would be used.
std::optional<CardListExtensionModel> CardListExtensionModelRepository::GetOne(int cardListExtensionMstId) {
  const auto rows = Rdb::Instance().GetDataSync<Row>(Where(&Row::cardListExtensionMstId) == cardListExtensionMstId);
  if (rows.empty()) return std::nullopt;
  return CardListExtensionModel(rows[0]);
}

// Covers only pages that have a row. A page that was never asked for or stored is absent, and with
// no rows the result is empty.
std::vector<CardListExtensionModel> CardListExtensionModelRepository::GetAll() {
  std::vector<CardListExtensionModel> pages;
  for (const Row& row : Rdb::Instance().GetDataSync<Row>()) pages.emplace_back(row);
  return pages;
}

// Saves the whole model under its own cardListExtensionMstId. To carry one page's settings over to
// another, that id must be changed first, or the save goes back to the page they came from.
void CardListExtensionModelRepository::SetCardListExtensionModel(const CardListExtensionModel& model) {
  SetCardSorting(model.ToRecord());
}

// Hands over the full row, filters included, and not just the sorting. A row built with nothing
// but a key and a new sorting would bring default filters along.
void CardListExtensionModelRepository::SetCardSorting(const Row& record) {
  Rdb::Instance().RegistrationDataAtLocalDB(record);
}

// Stores a default row without looking for an old one, so filters from the last visit are dropped.
// It has to run before the page's settings are read, or the caller holds the old ones. The key is
// made from the same two types that a caller passes to GetByCardListExtension, so that read finds
// this row.
void CardListExtensionModelRepository::SetRoyalMedalCardSorting() {
  const int page = CardListExtensionModel::GetPrimaryKey(CardPageType::RoyalUserServiceMedal,
                                                         CollectionObjectType::RoyalUserService);
  SetCardSorting(DefaultsOf(page, CardSortingType::AvailableTime));
}

}  // namespace Varek::Model::Card
