// What DeckDetailController opens step by step as the player goes on: other characters and support jobs.
#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/deck/DeckStoredValues.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/util/Awaited.h"
#include "game/view/deck/job/SupportJobPopups.h"

namespace Varek::Controller::Deck {

using Varek::Data::Deck::MaxSupportJobStoredValue;

// Asked for at each check rather than kept in the controller, since a finished guide can change
// the answer.
static MiniTutorialModel Progress() { return UserMiniTutorialDataModelRepository::GetMiniTutorialModel(); }

bool DeckDetailController::IsMultipleCharacter() const {
  // Both 0 and the main job's own character count as no other character. With a job of character
  // 7, the ids 0 and 7 give false and 9 gives true.
  return work->MultipleCharacterMstId() != 0 && work->MultipleCharacterMstId() != work->MainJob()->CharacterMstId();
}

Ptr<CharacterModel> DeckDetailController::SpineCharacterModel() const {
  if (work->MultipleCharacterMstId() == 0) return work->MainJob();
  // An id that the repository doesn't know is logged and the main job stands in, so a bad id costs
  // only the other look.
  if (auto other = CharacterModelRepository::GetByCharacterMstId(work->MultipleCharacterMstId())) return other;
  Log::Error("multipleCharacterModel == null");
  return work->MainJob();
}

// A character that is no job has its own rule for the jobs that it suits. Others go by their favourite weapon.
bool DeckDetailController::MayAppearAs(int multipleCharacterMstId) const {
  const auto job = work->MainJob();
  // Refusing the job's own character makes InitializeDeck() store 0, which leaves one form for
  // "appears as itself". The main job must exist here; InitializeDeck() checks that first.
  if (multipleCharacterMstId == 0 || multipleCharacterMstId == job->CharacterMstId()) return false;
  const auto master = CharacterMstModelRepository::GetByCharacterMstId(multipleCharacterMstId);
  if (!master) return false;
  if (!master->isAvailable) {
    const auto suits = [&](const auto& each) {
      return each->CharacterMstId() == multipleCharacterMstId && each->CanMultiple(job);
    };
    // Without the list the rule can't be tested, so the character passes. With a list but no
    // match, the weapon rule below still decides.
    if (!battleCharacterMultipleModelList || std::ranges::any_of(*battleCharacterMultipleModelList, suits)) return true;
  }
  return Progress().isMultipleCharacter() && job->FavoriteWeapon() == master->favoriteWeapon;
}

void DeckDetailController::ShowReleasedFeatures() {
  const MiniTutorialModel progress = Progress();
  // The job is captured once for the whole search. An owned character counts if it suits this job
  // or is of the special playable type, which needs no match.
  const auto isUsable = [job = work->MainJob()](const auto& other) {
    return other->IsUserDataExists() &&
           (other->CanMultiple(job) ||
            other->IsTypeEnum(BattleCharacterMultipleModel::TypeEnum::SpecialPlayableCharacter));
  };
  page->deckDetailParts->mainDeckCardTabMenuParts->SetSupportJobReleased(progress.IsSupportJobRelease());
  // Progress alone is enough; otherwise one usable character in the list switches the button on,
  // even before the guide has been played.
  page->deckStatusParts->SetMultipleSelectButtonActive(
      progress.isMultipleCharacter() ||
      (battleCharacterMultipleModelList && std::ranges::any_of(*battleCharacterMultipleModelList, isUsable)));
}

bool DeckDetailController::Play(MiniTutorialType type) {
  // A value means that the guide is due, and it is also the popup's data. True tells the caller
  // that a popup was asked for, not that the player has finished it.
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(type);
  if (due) OnShowPopup(MiniTutorialPopupName, *due);
  return due.has_value();
}

// The first that is due.
void DeckDetailController::CheckAndPlayMiniTutorial() {
  // Remembered because only this guide is followed by the recommend button's animation and is
  // marked as finished in AfterMiniTutorial().
  presentMiniTutorialIsDeckEdit = Play(MiniTutorialType::DeckEditTutorial);
  if (presentMiniTutorialIsDeckEdit) return;
  // Play() opens a popup as a side effect, so it has to stay last in the condition.
  if (Data().isPlaySupportJobMiniTutorial && !Progress().IsSupportJobRelease() &&
      Play(MiniTutorialType::SupportJobRelease))
    return;
  if (!CheckAndPlayHaveMultipleCharacterMiniTutorial()) CheckAndPlayMultipleCharacterMiniTutorial();
}

// The list of other characters is there only while their content is switched on.
bool DeckDetailController::CheckAndPlayHaveMultipleCharacterMiniTutorial() {
  const auto isOwned = [](const auto& other) { return other->IsUserDataExists(); };
  // Assigns and returns at once. As Play() ends the chain, the field becomes true only when this
  // guide opens, and a call that finds nothing due sets it back to false.
  return isPlayHaveMultipleCharacterMiniTutorial = battleCharacterMultipleModelList &&
                                                   !Progress().isMultipleCharacterHave() &&
                                                   std::ranges::any_of(*battleCharacterMultipleModelList, isOwned) &&
                                                   Play(MiniTutorialType::MultipleCharacterHave);
}

bool DeckDetailController::CheckAndPlayMultipleCharacterMiniTutorial() {
  // The list is tested only for being there; unlike the check above, no owned character is needed,
  // but the screen's data must ask for the guide.
  return battleCharacterMultipleModelList && Data().isPlayMultipleCharacterMiniTutorial &&
         !Progress().isMultipleCharacter() && Play(MiniTutorialType::MultipleCharacterEnable);
}

void DeckDetailController::WhenMiniTutorialConversationFinished() { StartTask(AfterMiniTutorial()); }

Routine DeckDetailController::AfterMiniTutorial() {
  // The old popup has to be gone first: the steps below may open another, and the check for new
  // support slots gives up while one is open.
  co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(GetCurrentPopupView(), onEnd); });
  if (std::exchange(presentMiniTutorialIsDeckEdit, false)) {
    page->deckDetailParts->SetMainRecommendButtonAnimation(true);
    MiniTutorialControllerExtension::FinishMiniTutorialByType(MiniTutorialType::DeckEditTutorial);
  }
  ShowReleasedFeatures();
  // The flag is cleared in the screen's data, so coming back doesn't repeat this. If the next
  // guide opens here, its own end finds this flag false and takes the branch below.
  if (std::exchange(Data().isPlaySupportJobMiniTutorial, false)) {
    if (!co_await ReloadSupportSlots()) co_return;
    if (!CheckAndPlayHaveMultipleCharacterMiniTutorial()) CheckAndPlayMultipleCharacterMiniTutorial();
  } else if (std::exchange(isPlayHaveMultipleCharacterMiniTutorial, false)) {
    CheckAndPlayMultipleCharacterMiniTutorial();
  } else if (!std::exchange(Data().isPlayMultipleCharacterMiniTutorial, false)) {
    // Reached, for instance, after the deck-edit guide when no other guide was asked for.
    co_return;
  }
  CheckAndShowMaxSupportJobReleasePopup();
}

// The release has given the player the slots. When they can't be learned now, the next visit of the screen asks again.
RoutineOf<bool> DeckDetailController::ReloadSupportSlots() {
  // These records predate the release, so they go before the user is read again.
  Rdb::Instance().DeleteAll<Varek::Data::User::UserDataRecord>();
  const auto user = co_await UserModelRepository::GetUserData(ShowErrors());
  if (!user) {
    // PrepareModels() reads this flag and then loads cards, jobs and user anew.
    work->SetIsOutdated(true);
    co_return false;
  }
  work->SetUserModelCache(user);
  // A negative count would turn into a huge size_t, so -1 gives 0 slots. Growing from 2 to 3 keeps
  // the first two ids. The cached jobs and the view follow the new size afterwards.
  work->DeckSupportJobMstIds().resize(static_cast<size_t>(std::max(user->maxSupportJob, 0)));
  work->RefreshSupportCharacterModelsCache();
  UpdateDeckCardView();
  co_return true;
}

void DeckDetailController::CheckAndShowMaxSupportJobReleasePopup() {
  // Leaving here doesn't touch the stored number, so a later call can still announce the increase.
  if (IsOpenPopup() || !Progress().IsSupportJobRelease()) return;
  const int now = work->UserModelCache()->maxSupportJob;
  // With 2 stored and 3 now, the popup shows 2 to 3 and 3 is stored; with 3 and 3 nothing happens.
  // With nothing stored, the number is recorded without a popup.
  if (const auto seen = Kvs::Instance().GetDataSync<MaxSupportJobStoredValue>()) {
    if (seen->lastMaxSupportJob == 0 || seen->lastMaxSupportJob >= now) return;
    OnShowPopup("SupportJobMaxReleasePopup",
                SupportJobMaxReleasePopup::InitData{.oldValue = seen->lastMaxSupportJob, .newValue = now});
  }
  Kvs::Instance().SetData(MaxSupportJobStoredValue{.lastMaxSupportJob = now});
}

}  // namespace Varek::Controller::Deck
