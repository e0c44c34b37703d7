/*
 * Holds the sort and filter settings of one card page as a copyable value and gives static access
 * to the place where they are kept. A caller gets a model from the repository, changes its fields
 * and maps, and passes it to SetCardListExtensionModel, which turns it into a row with ToRecord.
 * IsAllOff reduces a filter family to one answer, and isRefineButtonActive combines such answers
 * for one kind of list. The static text methods supply the wording for text filters and sort
 * labels.
 */
#pragma once
#include <map>

#include "game/model/card/CardListTypes.h"
#include "game/model/card/CardModel.h"

namespace Varek::Data::Card {
// Declared only, so that users of the model don't pull in the record's definition. That is enough
// for a reference or a declared return type, but code that calls ToRecord needs the full type.
struct CardListExtensionRecord;
}

namespace Varek::Model::Card {

// How one page of cards is sorted and filtered. It is a plain value: a change lasts only once it is stored.
//
//   auto settings = CardListExtensionModelRepository::GetByCardListExtension(CardPageType::Sale,
//   CollectionObjectType::Weapon); settings.isAttributeTypeDic[CardRefineAttribute::Fire] = true;
//   CardListExtensionModelRepository::SetCardListExtensionModel(settings);
struct CardListExtensionModel {
  // A family of filters, with all its entries. A text is what its entry searches for, and empty while that is off.
  template <class Entry>
  using Switches = std::map<Entry, bool>;
  template <class Entry>
  using Texts = std::map<Entry, std::string>;

  CardListExtensionModel();
  // Explicit, so that a row doesn't turn into a model by a silent conversion.
  explicit CardListExtensionModel(const Data::Card::CardListExtensionRecord& record);
  Data::Card::CardListExtensionRecord ToRecord() const;

  // The page's key, as made by GetPrimaryKey, and the row that a save goes to. Changing it makes
  // the settings belong to another page.
  int cardListExtensionMstId{};
  CardSortingType sortingType{};
  CardOrderType sortingOrderType{};
  CardNumberViewType cardNumberViewType{};
  CardType refineCardType{};  // None, Art, or MergeMaterial for all materials
  bool isAcquired{}, isTarget{}, isLimitBreakSameWeaponOnly{}, isLimitBreakSameArtOnly{};
  // Serves as the quest skill filter: isWeponQuestSkillAllOff tests this one text, and there is no
  // map behind it.
  std::string SearchString;

  // The constructors fill in the entries that are off as well, so the size of a map doesn't tell
  // whether a filter is set. Ask IsAllOff or the queries below.
  Switches<CardRefineAttribute> isAttributeTypeDic;
  Switches<CardRefineWeapon> isWeaponTypeDic;
  Switches<CardRefineProtector> isProtectorTypeDic;
  Switches<CardRefineRarity> isRarityTypeDic;
  Switches<CardReineMaterialType> isMaterialTypeDic;
  Switches<CardRefineLock> isLockTypeDic;
  Switches<CardRefineSpecialEffect> isSpecialEffectTypeDic;
  // Keeps its switches while raids are disabled. isRaidSpecialEffectAllOff takes the raid config
  // into account, the map alone does not.
  Switches<CardRefineRaidSpecialEffect> isRaidSpecialEffectTypeDic;
  Switches<CardRefineInfiniteEvolution> isInfiniteEvolutionTypeDic;
  Switches<CardRefineWeaponAnniversary> isWeaponAnniversaryTypeDic;
  Switches<CardRefineProtectorAnniversary> isProtectorAnniversaryTypeDic;

  Texts<CardRefineWeponAutoSkillType> CardRefineWeponAutoSkillTypeDic;
  Texts<CardRefineWeponLimitBreakSkillBaseType> CardRefineWeponLimitBreakSkillBaseTypeDic;
  Texts<CardRefineWeponLimitBreakSkillEffectType> CardRefineWeponLimitBreakSkillEffectTypeDic;
  Texts<CardRefineAttribute> CardRefineProtectorAttributeDic;
  Texts<CardRefineWeapon> CardRefineProtectorWeponTypeDic;
  Texts<CardRefineProtectorSetEffectType> CardRefineProtectorSetEffectTypeDic;
  Texts<CardRefineNightmareEffectType> CardRefineNightmareEffectTypeDic;
  Texts<CardRefineSkillKindType> CardRefineSkillKindTypeDic;
  Texts<CardRefineBuffDeBuffSkillEffectType> CardRefineBuffDebuffWeaponTypeDic;
  Texts<CardRefineMaxTargetNumberType> CardRefineMaxTargetNumberTypeDic;

  // The two overloads let IsAllOff treat both sorts of family alike: a switch counts by its value,
  // a text by having any content.
  static bool IsOn(bool entry) { return entry; }
  // Only the length is tested, so a text of a single blank counts as on.
  static bool IsOn(const std::string& entry) { return !entry.empty(); }
  // True when no entry is on, and so also for a map without entries. Example: Fire false, Water
  // true and Wind false give false, because Water is on.
  static bool IsAllOff(const auto& family) {
    return std::ranges::none_of(family, [](const auto& entry) { return IsOn(entry.second); });
  }
  bool isAttributeAllOff() const { return IsAllOff(isAttributeTypeDic); }
  bool isWeaponAllOff() const { return IsAllOff(isWeaponTypeDic); }
  bool isProtectorAllOff() const { return IsAllOff(isProtectorTypeDic); }
  bool isRarityAllOff() const { return IsAllOff(isRarityTypeDic); }
  bool isMaterialTypeAllOff() const { return IsAllOff(isMaterialTypeDic); }
  bool isLockAllOff() const { return IsAllOff(isLockTypeDic); }
  bool isSpecialEffectAllOff() const { return IsAllOff(isSpecialEffectTypeDic); }
  bool isInfiniteEvolutiontAllOff() const { return IsAllOff(isInfiniteEvolutionTypeDic); }
  bool isWeaponAnniversaryPartsAllOff() const { return IsAllOff(isWeaponAnniversaryTypeDic); }
  bool isProtectorAnniversaryPartsAllOff() const { return IsAllOff(isProtectorAnniversaryTypeDic); }
  bool isWeponAutoSkillAllOff() const { return IsAllOff(CardRefineWeponAutoSkillTypeDic); }
  bool isProtectorAttributeAllOff() const { return IsAllOff(CardRefineProtectorAttributeDic); }
  bool isProtectorWeponTypeAllOff() const { return IsAllOff(CardRefineProtectorWeponTypeDic); }
  bool isProtectorSetEffectTypeAllOff() const { return IsAllOff(CardRefineProtectorSetEffectTypeDic); }
  bool isNightmareEffectTypeAllOff() const { return IsAllOff(CardRefineNightmareEffectTypeDic); }
  bool isCardRefineSkillKindTypeDicAllOff() const { return IsAllOff(CardRefineSkillKindTypeDic); }
  bool isBuffDebuffTypeAllOff() const { return IsAllOff(CardRefineBuffDebuffWeaponTypeDic); }
  bool isMaxTargetNumberTypeAllOff() const { return IsAllOff(CardRefineMaxTargetNumberTypeDic); }
  bool isWeponQuestSkillAllOff() const { return SearchString.empty(); }
  bool isWeponLimitBreakSkillAllOff() const;
  bool isRaidSpecialEffectAllOff() const;  // also while the server has no raids
  bool isRoyalMedalExchangeRefineAllOff() const;
  // Whether a filter is set that such a list offers.
  bool isRefineButtonActive(CardPageType cardPageType, CollectionObjectType objectType) const;

  static int GetPrimaryKey(CardPageType cardPageType, CollectionObjectType collectionObjectType);
  static CardModels AddSpecialEffectInfo(CardModels cardModelList);

  // What these entries search for, in the player's language or in English.
  static std::string GetWeponBuffDebuffSkillEffectTypeText(CardRefineBuffDeBuffSkillEffectType type, bool isEnText);
  // An entry outside the known range gives an empty text, which means off if it is put into a
  // Texts map.
  static std::string GetWeponAutoSkillText(CardRefineWeponAutoSkillType type, bool isEnText);
  static std::string GetMaxTergetNumText(CardRefineMaxTargetNumberType type, bool isEnText);

  static std::string GetCardSortingTypeString(CardSortingType cardSortingType);
  // The second argument has no influence on the arrow that comes back.
  static std::string GetCardOrderTypeString(CardOrderType cardOrderType, CardSortingType cardSortingType = {});
};

// The settings never leave the device, and outlast logins. A new page is in descending order and shows levels.
struct CardListExtensionModelRepository {
  // The default sorting is the one that SetRoyalMedalCardSorting stores too, so a page first
  // opened without a sorting of its own starts out like a reset one.
  static CardListExtensionModel GetByCardListExtension(
      CardPageType cardPageType, CollectionObjectType collectionObjectType,
      CardSortingType defaultSortingType = CardSortingType::AvailableTime);
  static CardListExtensionModel GetByCardListExtensionMstId(int extensionMasterId, CardSortingType defaultSortingType);
  // The way to learn whether a page has saved settings without creating them.
  static std::optional<CardListExtensionModel> GetOne(int cardListExtensionMstId);
  static std::vector<CardListExtensionModel> GetAll();

  static void SetCardListExtensionModel(const CardListExtensionModel& model);
  // One level below SetCardListExtensionModel: the caller builds the row and must fill in its key
  // and each setting that is to be kept.
  static void SetCardSorting(const Data::Card::CardListExtensionRecord& record);
  // The royal medals' exchange begins anew at every visit.
  static void SetRoyalMedalCardSorting();
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardListExtensionModel;
using Model::Card::CardListExtensionModelRepository;
}  // namespace Varek
