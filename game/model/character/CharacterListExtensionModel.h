#pragma once
#include "game/data/character/CharacterListExtensionRecord.h"
#include "game/data/mst/MstColumnTypes.h"

namespace Varek::Model::Character {

// The lists of jobs that each keep their own filter and order.
enum class CharacterListExtensionMstId {
  CollectionCharacter = 1,
  JobMarge,
  JobLimitBreak,
  DeckJobSelection,
  MypageJobSelection,
  MultipleSelection,
  CollectionMultipleSelection,
  SupportJobSelection,
  JobAwakened
};
enum class CharacterSortingType {
  AvailableTime,
  JobLevel,
  LimitBreakCount,
  Job,
  FavoriteWeapon,
  SupportSkillTotalPower,
  SupportSkillHp,
  SupportSkillTotalAttack,
  SupportSkillPhysicalAttack,
  SupportSkillMagicAttack,
  SupportSkillTotalDefence,
  SupportSkillPhysicalDefence,
  SupportSkillMagicDefence,
  SupportSkillReleaseNum
};
enum class CharacterOrderType { Ascending, Descending };
enum class CharacterJobLevelType { All, NotYetLevelMax };
enum class CharacterMultipleType { All, Job, PlayChara };
enum class CharacterSupportSkillAcquiredType { All, Acquired, NotAcquired };
enum class CharacterSupportSkillStatusType { All, Hp, PhysicalAttack, PhysicalDefence, MagicAttack, MagicDefence };
enum class CharacterRefineType { Weapon = 1, uniqueId, JobLevel };
using Data::Mst::CharacterWeaponType;

// A family of filters: its entries in their order, each on or off.
template <class Entry>
class RefineSwitches : public std::vector<std::pair<Entry, bool>> {
 public:
  bool* Find(Entry entry) {
    const auto found = std::ranges::find(*this, entry, &std::pair<Entry, bool>::first);
    return found != this->end() ? &found->second : nullptr;
  }
  bool IsOn(Entry entry) const { return std::ranges::count(*this, std::pair(entry, true)) > 0; }
  bool IsAllOff() const { return std::ranges::none_of(*this, &std::pair<Entry, bool>::second); }
  void Set(Entry entry, bool isOn) {
    if (bool* found = Find(entry)) *found = isOn;
  }
  // A family that is all off lets everything pass.
  bool Passes(const auto& matches) const {
    return IsAllOff() || std::ranges::any_of(*this, [&](auto& each) { return each.second && matches(each.first); });
  }
};

// How one page of jobs is filtered and sorted. It is a copy: nothing changes for others until it is stored.
//
//   auto settings = CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(page);
//   settings.isWeaponTypeDic.Set(CharacterWeaponType::Sword, true);
//   CharacterListExtensionModelRepository::SetCharacterSorting(settings);
struct CharacterListExtensionModel {
  // Its characters and collaborations are those that the masters have now.
  explicit CharacterListExtensionModel(const Data::Character::CharacterListExtensionRecord& record = {});
  Data::Character::CharacterListExtensionRecord ToRecord() const;

  CharacterListExtensionMstId characterListExtensionMstId{};
  CharacterSortingType sortingType{};
  CharacterOrderType sortingOrderType{};
  bool isAcquired{};
  RefineSwitches<CharacterWeaponType> isWeaponTypeDic;
  RefineSwitches<CharacterJobLevelType> isJobLevelTypeDic;
  RefineSwitches<CharacterMultipleType> isMultipleTypeDic;
  RefineSwitches<CharacterSupportSkillAcquiredType> isSupportSkillAcquiredTypeDic;
  RefineSwitches<CharacterSupportSkillStatusType> isSupportSkillStatusTypeDic;
  RefineSwitches<int> isCharacterUniqueIdTypeDic, isCollaborationIdTypeDic;

  bool isJobLevelAllOff() const { return isJobLevelTypeDic.IsAllOff(); }
  bool isWeaponAllOff() const { return isWeaponTypeDic.IsAllOff(); }
  bool isMultipleAllOff() const { return isMultipleTypeDic.IsAllOff(); }
  bool isSupportSkillAcquiredAllOff() const { return isSupportSkillAcquiredTypeDic.IsAllOff(); }
  bool isSupportSkillStatusAllOff() const { return isSupportSkillStatusTypeDic.IsAllOff(); }
  bool isCharacterAllOff() const {
    return isCharacterUniqueIdTypeDic.IsAllOff() && isCollaborationIdTypeDic.IsAllOff();
  }

  std::string SortValueText() const;  // "Level｜▲"
  static bool IsMultipleSelectionRelated(CharacterListExtensionMstId page) {
    return page == CharacterListExtensionMstId::MultipleSelection ||
           page == CharacterListExtensionMstId::CollectionMultipleSelection;
  }
};

// The settings never leave the device, and outlast logins. A new page is in the order in which the jobs came.
struct CharacterListExtensionModelRepository {
  // With initRefine the page's filters are cleared first; its order stays.
  static CharacterListExtensionModel GetByCharacterListExtensionMstId(CharacterListExtensionMstId page,
                                                                      bool initRefine = false);
  static std::optional<CharacterListExtensionModel> GetOne(CharacterListExtensionMstId page);
  static void SetCharacterSorting(const CharacterListExtensionModel& settings);
};

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterListExtensionModel;
using Model::Character::CharacterListExtensionModelRepository;
using Model::Character::CharacterListExtensionMstId;
using Model::Character::CharacterMultipleType;
using Model::Character::CharacterOrderType;
using Model::Character::CharacterSortingType;
}  // namespace Varek
