/*
 * Loads the user, the decks and the characters, builds one row per deck and sends the player's
 * changes to the server. Open runs the load and then restores the scroll position. While the rows
 * are built, NoteReleases compares each deck's power with the configured thresholds to find out
 * which guides are due. Setting the main set, choosing sub sets and deleting first ask whether a
 * battle is open. The changes themselves go through Change, which enters the screen again after a
 * success, so the rows are never patched in place.
 */
#include "game/controller/deck/DeckTopController.h"

#include "engine/ui/layout/Layout.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/deck/DeckApi.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Deck {

using View::Card::ShowPart;
using OptionMode = DeckOptionPopupView::DeckOptionMode;

SCENE("DeckTop", DeckTopController);

namespace {

constexpr TextKey mainSetQuestion{21165}, noRoomForCopyText{22830}, notChangedText{926200};
// Handed to each load and API call here as the error handler, so the callers only have to stop
// when the answer is empty.
constexpr auto showError = CommonUITools::ShowErrorPopup;

Config::DeckConfigModel DeckConfig() { return ConfigRepository::Get<Config::DeckConfigModel>(); }
auto SpecialEffects() { return Model::Character::CharacterAbilitySpecialEffectMstModelRepository::GetValid(); }

}  // namespace

void DeckTopController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initialData = *given;
}

Routine DeckTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // A failed load does not end Open: the transition below still runs, over an empty list.
  co_await LoadDecks();
  // The rows have just been added, so a frame passes before the content is moved to the remembered
  // offset.
  co_await EndOfFrame();
  deckListScrollView->Content()->GetTransform().SetAnchoredPosition({0, initialData.anchoredPosition});
  StartTransitionInAnimation();
  if (!initialData.isAfterCopyTransition) co_return;
  // After a copy the remembered offset gives way to a fixed scroll position. That is relative to
  // the size of the content, so the layout is brought up to date first.
  Layout::Update(deckListScrollView->GetObject());
  deckListScrollView->SetNormalizedPosition({0, 0});
}

// After a failure the screen has neither rows nor buttons.
Routine DeckTopController::LoadDecks() {
  // The three loads run one after the other, and each failure ends the routine, so ShowDecks never
  // sees partial data.
  const auto user = co_await UserModelRepository::GetUserData(showError);
  if (!user) co_return;
  const auto decks = co_await DeckModelRepository::GetDeckModelList(showError);
  if (!decks) co_return;
  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(showError);
  if (!jobs) co_return;
  // A negative limit becomes 0. IsFull is then true even without decks, and no create button
  // appears.
  maxDeckNum = std::max(user->maxDeckNum, 0);
  deckModelList = DeckModelRepository::SetCharacterToDeckList(*decks, *jobs);
  ShowDecks();
}

void DeckTopController::ShowDecks() {
  SceneObject* list = deckListScrollView->Content().Get();
  const auto effects = SpecialEffects();
  // Rows stop at the smaller of the limit and the number of decks. With a limit of 10, 7 decks
  // give 7 rows and a create button, while 10 decks give 10 rows and no such button.
  for (int i = 0; i < maxDeckNum && i < std::ssize(deckModelList); i++) {
    AddCopy(deckPartsItem, list)->Initialize(*deckModelList[i], effects);
    NoteReleases(*deckModelList[i]);
  }
  if (!IsFull()) AddCopy(createNewDeckButton, list);
  deckCountParts->Initialize(static_cast<int>(deckModelList.size()), maxDeckNum);
  ShowPart(deckDeletePopupButton, true);
  ShowPart(deckCopyPopupButton, true);
  // OnCopy still handles a full list, by telling the player that there is no room.
  if (IsFull()) deckCopyPopupButtonView->SetDisableOnlyColor();
}

// Sub sets, other characters and support jobs each open with some power.
void DeckTopController::NoteReleases(const DeckModel& deck) {
  const auto config = DeckConfig();
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  const bool hasSupport = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill);
  const int power = deck.TotalPower();
  // One strong enough deck is sufficient, and later, weaker decks do not take the flag back.
  // Reaching the threshold exactly counts.
  if (hasSupport && !progress.IsSupportJobRelease() && power >= config.supportJobReleaseTotalPower)
    isPlaySupportJobMinitutorial = true;
  // What follows depends on the power of a deck marked as Gvg; the power of other decks has no say
  // in it.
  if (!deck.IsGvg()) return;

  isPlayMultipleCharacterMiniTutorial =
      hasSupport && !progress.isMultipleCharacter() && power >= config.multipleCharacterReleaseTotalPower;
  // True only while the progress does not yet record the sub sets as open, so the guide is not
  // offered again later. The button below is shown in both cases, whether they open now or were
  // open before.
  const bool opensSubSets = !progress.isGvgDeckSubSet() && power >= config.gvgSubSetReleaseTotalPower;
  ShowPart(deckSubSetSelectPopupButton, opensSubSets || progress.isGvgDeckSubSet());
  if (!opensSubSets) return;
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::GvgDeckSubSet))
    OnShowPopup(MiniTutorialPopupName, *due);
}

void DeckTopController::OnEdit(int deckDataId) {
  const auto deck = std::ranges::find(deckModelList, deckDataId, [](const auto& each) { return each->DeckDataId(); });
  // An id of 0 or one that is not in the loaded list is ignored, since the lines below read the
  // character from the deck found.
  if (deckDataId == 0 || deck == deckModelList.end()) return;
  // The offset goes into this screen's own initial data, where Open looks for it.
  UpdateCurrentInitialData(InitialData{.anchoredPosition = AnchoredPosition()});
  OnTransitionSceneStart(
      "DeckDetail", DeckDetailInitialData{.deckDataId = deckDataId,
                                          .characterDataId = (*deck)->CharacterDataId(),
                                          .isPlayMultipleCharacterMiniTutorial = isPlayMultipleCharacterMiniTutorial,
                                          .isPlaySupportJobMiniTutorial = isPlaySupportJobMinitutorial});
}

// The popup stays open after a refusal, with what the player has ticked.
template <class Call>
Routine DeckTopController::Change(Call call, Ref<PopupView> popup, InitialData next) {
  const auto answer = co_await call;
  // An empty answer means that the request itself failed; an answer without a result is a refusal
  // by the server, whose message is shown if it has one.
  if (!answer) co_return;
  if (!answer->result) co_return Tell(answer->message.empty() ? notChangedText() : answer->message);
  if (popup) OnHidePopup(popup);
  // Set here for each caller, so the `next` they pass only has to say what else is special.
  next.anchoredPosition = AnchoredPosition();
  OnTransitionSceneStart("DeckTop", next);
}

Routine DeckTopController::OfferMainSet(int deckDataId) {
  const auto battle = co_await DeckApi::GetIsGvgOpen({}, showError);
  if (!battle) co_return;
  if (battle->isGvgOpen) co_return Tell(DeckConfig().IsGvgDeckMessage());
  // The id is captured by value because the player answers after this routine has ended. The
  // request is not created until then.
  const auto send = [=, this] { StartTask(Change(DeckApi::UpdateIsGvgDeck({deckDataId}, {}, showError))); };
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = mainSetQuestion(), .okAct = send});
}

Routine DeckTopController::OfferSubSets() {
  const auto battle = co_await DeckApi::GetIsGvgOpen({}, showError);
  if (!battle) co_return;
  if (battle->isGvgOpen) co_return Tell(DeckConfig().IsGvgSubSetMessage());
  OnShowPopup("DeckSubSetSelectPopupParts", DeckSubSetSelectPopupView::InitialData{deckModelList, SpecialEffects()});
}

void DeckTopController::OnDeckSubSetSelectButtonClick(Ref<DeckSubSetSelectPopupView> popup) {
  StartTask(Change(DeckApi::UpdateIsGvgSubSetDeck({popup->SelectedDeckIdList()}, {}, showError), popup));
}

Routine DeckTopController::OfferDeletion() {
  // An open battle does not stop the deletion popup, unlike the two offers above; the state is
  // passed on to the popup instead.
  if (const auto battle = co_await DeckApi::GetIsGvgOpen({}, showError))
    ShowOptions(OptionMode::Delete, battle->isGvgOpen);
}

void DeckTopController::OnCopy() {
  if (IsFull())
    Tell(noRoomForCopyText());
  else
    ShowOptions(OptionMode::Copy, false);
}

void DeckTopController::ShowOptions(OptionMode mode, bool isGvgOpen) {
  OnShowPopup("DeckOptionPopupParts",
              DeckOptionPopupView::InitialData{deckModelList, isGvgOpen, mode, SpecialEffects()});
}

// One popup serves both modes, so its own mode decides which request is sent.
void DeckTopController::OnDeckSelectDeleteButtonClick(Ref<DeckOptionPopupView> popup) {
  const auto& ids = popup->SelectedDeckIdList();
  if (popup->OptionMode() == OptionMode::Delete) {
    StartTask(Change(DeckApi::DeleteDeck({ids}, {}, showError), popup));
  } else {
    // A copy takes a single deck, so only the first id counts, and an empty selection is sent as
    // 0. The flag makes Open use the scroll position meant for a new copy.
    StartTask(Change(DeckApi::CopyDeck({ids.empty() ? 0 : ids.front()}, {}, showError), popup,
                     {.isAfterCopyTransition = true}));
  }
}

void DeckTopController::Tell(const std::string& message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message});
}

}  // namespace Varek::Controller::Deck
