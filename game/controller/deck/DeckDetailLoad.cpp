// How DeckDetailController comes by its deck.
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/user/UserModel.h"

namespace Varek::Controller::Deck {

using View::Card::ShowPart;

namespace {

constexpr TextKey cannotBeShownText{51269};

// Hands on what the load gives, unless that has failed.
template <class T, class Keep>
Routine Into(RoutineOf<T> load, Keep keep, bool& hasAll) {
  // keep runs only with a loaded value, so it may dereference it. hasAll belongs to
  // PrepareModels(), which must therefore wait for all these tasks before it ends.
  auto loaded = co_await load;
  if (loaded) co_return keep(std::move(loaded));
  hasAll = false;
}

// A deck without unsaved changes is taken as it is stored now: the player may have edited it on another way meanwhile.
// A new one that was discarded begins again with its job.
void ForgetWhatIsSaved(EquipmentEditWork& work) {
  // Unsaved changes win over a reload: once editing has started, nothing is dropped here.
  if (!work.IsOutdated() || work.IsStartEditing()) return;
  work.SetDeckName("");
  // InitializeDeck() takes the job of a stored deck from its model again. A new deck has no such
  // source, so its job must stay.
  if (work.DeckDataId() != 0) work.SetCharacterDataId(0);
  work.SetMultipleCharacterMstId(0);
  // Having no main slots at all is what makes DecideAndBuildEditTargetDeck() build the deck
  // afresh.
  work.InitializeCapacity(DeckSlotType::MainWeapon, 0);
}

bool CanCarryFirstWeapon(EquipmentEditWork& work) {
  // The first id that finds a card decides alone. If the ids are 5, 8 and 9 and 5 finds none, the
  // type of 8 is looked up among the job's types and 9 isn't looked at.
  for (const int id : work.MainWeaponCardDataIds())
    if (const auto weapon = work.FindCard(id))
      return std::ranges::count(work.MainJob()->GetAvailableCardDetailTypeList(), weapon->CardDetailType()) > 0;
  // Without a weapon there is nothing that the job couldn't carry.
  return true;
}

}  // namespace

// Without its deck the screen has only the way back.
Routine DeckDetailController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (work)
    Log::Debug("editType:{}", NameOf(EditType()));
  else
    Tell(cannotBeShownText(), [this] { OnTransitionSceneBackStart(); });
  // The order of the test keeps InitializeDeck() from running without a work, which it
  // dereferences at once.
  if (work && co_await InitializeDeck()) {
    InitializeViews();
    // The page has only just been switched on; the scroll selector is set up after that frame has
    // ended.
    co_await EndOfFrame();
    page->deckStatusParts->InitScrollSnapSelector();
    // The guide goes first, and the popup about support slots gives way to it if it is open.
    CheckAndPlayMiniTutorial();
    CheckAndShowMaxSupportJobReleasePopup();
  } else {
    deckEditingControllerExtension->LetBadNameGiveWay();
  }
  StartTransitionInAnimation();
}

// Of the loads that fail together, the first one speaks.
ApiErrors DeckDetailController::LeaveAfterError() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    if (!IsOpenPopup()) OnShowErrorPopup(errors, [this] { OnTransitionSceneBackStart(); });
  });
}

RoutineOf<bool> DeckDetailController::PrepareModels() {
  const ApiErrors onError = LeaveAfterError();
  const bool hasOtherCharacters =
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
  std::vector<TaskHandle> loads;
  bool hasAll = true;
  // Each load starts at once and runs beside the others; the handles are kept so that all can be
  // awaited below.
  const auto start = [&](auto load, auto keep) { loads.push_back(StartTask(Into(std::move(load), keep, hasAll))); };
  if (hasOtherCharacters)
    start(BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(onError),
          [this](auto all) { battleCharacterMultipleModelList = std::move(all); });
  // The bonuses of the totals come with the decks, so a new one asks for them too.
  if (work->DeckDataId() > 0) {
    start(DeckModelRepository::GetDeckModel(work->DeckDataId(), onError), [this](auto deck) { deckModel = deck; });
  } else {
    // The list itself is dropped, but a failure of this load still counts.
    start(DeckModelRepository::GetDeckModelList(onError), [](auto) {});
  }
  // Cards, jobs and user travel with the work, so they are loaded only when it is outdated or
  // lacks them.
  const bool reloads = work->IsOutdated();
  if (reloads || !work->CardModelListCache())
    start(CardModelRepository::GetCardModelList(onError),
          [this](auto cards) { work->SetCardModelListCache(std::move(*cards)); });
  if (reloads || !work->CharacterModelListCache())
    start(CharacterModelRepository::GetCharacterModelList(onError),
          [this](auto jobs) { work->SetCharacterModelListCache(std::move(*jobs)); });
  if (reloads || !work->UserModelCache())
    start(UserModelRepository::GetUserData(onError), [this](auto user) { work->SetUserModelCache(user); });
  if (!work->DeckConfigModelCache()) work->SetDeckConfigModelCache(ConfigRepository::Get<Config::DeckConfigModel>());
  // Waits for every load even after one has failed, because the tasks still write to this
  // routine's hasAll.
  for (const TaskHandle& load : loads) co_await load;
  // After a failure the work stays outdated, and the next attempt loads everything again.
  if (hasAll) work->SetIsOutdated(false);
  co_return hasAll;
}

RoutineOf<bool> DeckDetailController::InitializeDeck() {
  // Must come before PrepareModels(), which clears the outdated mark that this tests.
  ForgetWhatIsSaved(*work);
  if (!co_await PrepareModels()) co_return false;
  deckEditingControllerExtension->SetActiveAwakenedSkillItr();  // goes by the jobs, which may just have come
  // Only fills a gap: a job already chosen in the work is not replaced by the stored one.
  if (deckModel && work->CharacterDataId() == 0) work->SetCharacterDataId(deckModel->CharacterDataId());
  if (!work->MainJob() || (deckModel && !deckModel->HasRecord())) {
    Tell(cannotBeShownText(), [this] { OnTransitionSceneBackStart(); });
    co_return false;
  }
  if (work->DeckName().empty()) work->SetDeckName(StoredName());
  if (!co_await DecideAndBuildEditTargetDeck()) co_return false;
  // Both steps go by the slots, so they wait until those have been settled above.
  work->RefreshAllModelsCaches();
  work->DropLimitBreaksOfAbsentWeapons();

  int appearsAs = work->MultipleCharacterMstId();
  // Once editing has started, 0 is the player's own choice. With 12 stored and 0 in the work, an
  // untouched deck takes 12 and an edited one stays at 0.
  if (appearsAs == 0 && !work->IsStartEditing() && deckModel) appearsAs = deckModel->MultipleCharacterMstId();
  // The job may no longer suit the character, so even a stored id is tested again.
  work->SetMultipleCharacterMstId(MayAppearAs(appearsAs) ? appearsAs : 0);
  co_return true;
}

RoutineOf<bool> DeckDetailController::DecideAndBuildEditTargetDeck() {
  // No slots means that the deck hasn't been built yet, or that ForgetWhatIsSaved() has emptied
  // it. A stored deck is then generated from its model, a new one just gets its capacity.
  if (work->MainWeaponCardDataIds().empty()) {
    if (deckModel)
      co_return co_await deckEditingControllerExtension->GenerateDeckCardWithWork(
          work, [this] { OnTransitionSceneBackStart(); });
    DeckEditingControllerExtension::InitializeEquipmentCapacity(*work);
    co_return true;
  }
  DeckEditingControllerExtension::FitSlotsToCaches(*work);
  // The job may have changed since the slots were filled; an unsuitable weapon clears the
  // equipment as a whole, not just its own slot.
  if (!CanCarryFirstWeapon(*work)) {
    Log::Debug("キャラクター装備可能武器以外の武器が含まれているのでリセット");
    DeckEditingControllerExtension::ClearEquipmentIds(*work);
  }
  co_return true;
}

std::string DeckDetailController::StoredName() const {
  // A stored deck with an empty name gets the default name, just as a new one does.
  const bool hasName = deckModel && !deckModel->DeckName().empty();
  return hasName ? deckModel->DeckName() : DeckEditingControllerExtension::DefaultDeckName();
}

// The field is trimmed only when its edit ends; else no space could be typed between two words.
void DeckDetailController::InitializeViews() {
  ShowPart(page, true);
  ShowPart(page->deckGvgUsedIconImage, deckModel && deckModel->IsGvg());
  // Set before the listeners are added, so that this first fill isn't taken for typing.
  page->titleInput->SetText(work->DeckName());
  page->titleInput->onValueChanged.Add([this](const std::string& name) { work->SetDeckName(Trim(name)); });
  page->titleInput->onEndEdit.Add([this](const std::string&) {
    work->StartEditing();
    // The copy matters: if SetText() calls the listener above, that replaces the work's name while
    // the text is still in use.
    page->titleInput->SetText(std::string(work->DeckName()));
  });
  page->deckDetailParts->mainRecommendButton->onClick.Add([this] {
    work->StartEditing();
    page->deckDetailParts->SetMainRecommendButtonAnimation(false);
  });
  listSettings->Attach(page->cardHeaderParts, [this](CardListSettings::Change) { ShowNumbers(); });
  ShowJob();
  ShowReleasedFeatures();
  // The edit type lives in the screen's data, so the player finds the tab that was open before.
  OnChangeTypeTab(EditType());
  UpdateDeckCardView();
}

void DeckDetailController::OnEnable() {
  BaseController::OnEnable();
  if (isAliveTransition) StartTask(ReloadDeck());
}

// The job may have grown on the screen that stood above this one.
Routine DeckDetailController::ReloadDeck() {
  auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ShowErrors());
  // On failure the old list stays in use and the player stays on the screen, unlike the first
  // load, whose errors lead back.
  if (!jobs) co_return;
  work->SetCharacterModelListCache(std::move(*jobs));
  ShowJob();
}

}  // namespace Varek::Controller::Deck
