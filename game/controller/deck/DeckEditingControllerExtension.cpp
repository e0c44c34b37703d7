/*
 * Turns a stored deck into the slot lists of an EquipmentEditWork, and turns those back into a
 * DeckModel that works out the totals. Loading sizes and empties the slots first, then places each
 * id, and rebuilds the model caches last. An id of 0 stands for an empty slot. CreateDeckModel
 * reads the cached models and not the ids, so whoever changes ids must refresh the caches before
 * asking for totals. The awakening abilities are the component's own state and stay out of the
 * totals until SetActiveAwakenedSkillItr has run.
 */
#include "game/controller/deck/DeckEditingControllerExtension.h"

#include "game/config/ConfigModels.h"
#include "game/controller/common/BaseController.h"
#include "game/model/character_board/CharacterBoardDataModels.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/model/user/UserProfileRepositories.h"

namespace Varek::Controller::Deck {

using Model::Deck::DeckValues;

namespace {

// What lies beyond the slots that the player has is left out.
void Put(std::vector<int>& slots, int index, int id) {
  // With three slots, index 2 is written, while 3 and -1 are passed over. The lists must therefore
  // have their size before anything is put into them.
  if (index >= 0 && index < std::ssize(slots)) slots[static_cast<size_t>(index)] = id;
}

// A card that the work can't find has the type None and is skipped, so its slot stays 0. The
// stored flag for the limit break counts only on weapons.
void Place(EquipmentEditWork& work, const DeckDetailModel& slot) {
  const auto card = work.FindCard(slot->cardDataId);
  const auto type = card ? DeckDetailModel::GetType(card->CardType(), slot->isSubDeck) : DeckSlotType::None;
  if (type == DeckSlotType::None) return;
  // A main protector goes to the slot that its own detail type calls for, whatever position was
  // stored. Where there is no such index, as for all other types, the stored position is used.
  const auto part =
      type == DeckSlotType::MainProtector ? Model::Deck::ProtectorIndexOf(card->CardDetailType()) : std::nullopt;
  Put(work.GetDeckCardDataIdsOf(type), part.value_or(slot->position), slot->cardDataId);
  if (card->CardType() == CardType::Weapon && slot->isActivatedLimitBreakSkill)
    work.LimitBreakCardIds(slot->isSubDeck).push_back(slot->cardDataId);
}

// Empty entries are left out, so positions are not kept: five models of which two are null give
// three values.
template <class Values>
std::vector<Values> ValuesOf(const auto& models) {
  std::vector<Values> values;
  for (const auto& model : models)
    if (model) values.push_back(Values::Of(*model));
  return values;
}

}  // namespace

Ref<BaseController> DeckEditingControllerExtension::Screen() const { return GetComponent<BaseController>(); }

// The sizes come from the cached user, which must be set. They are set before the clearing, whose
// last step rebuilds the caches for the new slots.
void DeckEditingControllerExtension::InitializeEquipmentCapacity(EquipmentEditWork& work) {
  for (const DeckSlotKind& kind : DeckSlotKind::All())
    work.InitializeCapacity(kind.type, kind.Capacity(*work.UserModelCache()));
  ClearEquipmentIds(work);
}

// The limit-break lists are no slot kinds of their own and have to be emptied separately, or they
// would name weapons that are no longer equipped.
void DeckEditingControllerExtension::ClearEquipmentIds(EquipmentEditWork& work) {
  for (const DeckSlotKind& kind : DeckSlotKind::All()) work.ClearEquipmentIdsOf(kind.type);
  work.SetMainWeaponLimitBreakCardIds({});
  work.SetSubWeaponLimitBreakCardIds({});
  work.RefreshAllModelsCaches();
}

void DeckEditingControllerExtension::FitSlotsToCaches(EquipmentEditWork& work) {
  const auto fit = [&](std::vector<int>& slots, DeckSlotType type) {
    // A negative capacity is raised to 0, since as a size_t it would become a huge number. A list
    // that grows gets zeros at its end, one that shrinks loses its last ids.
    slots.resize(static_cast<size_t>(std::max(DeckSlotKind::Of(type).Capacity(*work.UserModelCache()), 0)));
  };
  // Support jobs are only resized. Their ids are those of characters, so the search for missing
  // cards below would not fit them.
  fit(work.DeckSupportJobMstIds(), DeckSlotType::MainSupport);
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) {
    auto& slots = work.GetDeckCardDataIdsOf(kind.type);
    fit(slots, kind.type);
    // A card that has gone leaves a 0 in its place, so the cards behind it keep their slots.
    std::ranges::replace_if(slots, [&](int id) { return !work.FindCard(id); }, 0);
  }
}

RoutineOf<bool> DeckEditingControllerExtension::GenerateDeckCardWithWork(Ptr<EquipmentEditWork> work,
                                                                         Callback<> afterError) {
  const auto slots =
      co_await DeckDetailModelRepository::GetDeckSlots(work->DeckDataId(), Screen()->ShowErrors(afterError));
  // This return must stay ahead of the sizing: PreTransitionSequence takes an empty list of main
  // weapons as a sign that there is no deck to save.
  if (!slots) co_return false;
  InitializeEquipmentCapacity(*work);
  for (const auto& slot : slots->cards) Place(*work, slot);
  for (const auto& slot : slots->supportJobs) Put(work->DeckSupportJobMstIds(), slot->position, slot->characterMstId);
  work->RefreshAllModelsCaches();
  // Kept beside the name being edited: ValidateDeckName lets it pass when the filter fails, and
  // MayLeave can fall back on it.
  work->SetStoredDeckName(DeckModelRepository::GetByDeckDataId(work->DeckDataId())->DeckName());
  co_return true;
}

// The overrides let a caller get the totals of a choice that the work does not hold yet. A user
// level or a board bonus that is not found counts as a blank one.
Ptr<DeckModel> DeckEditingControllerExtension::CreateDeckModel(
    const EquipmentEditWork& work, const std::optional<Cards>& overrideMainCardList,
    const std::optional<Cards>& overrideSubCardList, const std::optional<Jobs>& overrideSupportCharacterList) const {
  const auto level = Model::User::UserLevelupMstModelRepository::GetByLevel(work.UserModelCache()->level);
  const auto board =
      CharacterBoardBonusDataModelRepository::GetByCharacterUniqueId(work.GetCharacterUnitqueIdFromDataId());
  return MakePtr<DeckModel>(DeckValues{.baseHp = level.OrBlank().maxHp,
                                       .mainCards = ValuesOf<DeckValues::CardValues>(
                                           overrideMainCardList.value_or(work.GenerateMainCardModelListFromCache())),
                                       .subCards = ValuesOf<DeckValues::CardValues>(
                                           overrideSubCardList.value_or(work.GenerateSubCardModelListFromCache())),
                                       .characterBonus = Model::User::UserCharacterBonusDataModelRepository::Get(),
                                       .boardBonus = board.OrBlank(),
                                       .supportJobs = ValuesOf<DeckValues::SupportJobValues>(
                                           overrideSupportCharacterList.value_or(work.SupportCharacterModelsCache())),
                                       .hpBonusPerSupportJob = work.DeckConfigModelCache()->hpBonusByDeckEditSupportJob,
                                       .awakeningAbilities = activeAwakenedAbilityMstList});
}

void DeckEditingControllerExtension::SetActiveAwakenedSkillItr() {
  // Emptied first, so that a repeated call does not count the abilities twice.
  activeAwakenedAbilityMstList.clear();
  for (const auto& ability : JobAwakeningAbilityMstModelRepository::GetAllActiveSkillList())
    activeAwakenedAbilityMstList.push_back(*ability);
}

// Only main weapons cost anything here. Two weapons of 10 and 12 beside an empty slot make 22,
// which IsCostOver compares with the user's limit.
int DeckEditingControllerExtension::MainWeaponCost(const EquipmentEditWork& work) {
  int cost = 0;
  for (const int id : work.GetDeckCardDataIdsOf(DeckSlotType::MainWeapon))
    if (const auto card = work.FindCard(id)) cost += card->DeckCost();
  return cost;
}

}  // namespace Varek::Controller::Deck
