// What DeckEditingControllerExtension does before the player leaves the screens that edit a deck.
#include "engine/data/Regex.h"
#include "framework/game_lib/KeywordFilter.h"
#include "game/config/NGWordConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/user/UserModel.h"
#include "game/net/deck/DeckApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Deck {

namespace {

// Moves to these scenes go ahead without checks or saving, since the work is still being edited
// there. A new editing screen that is not listed here would make the player answer the checks, and
// save, on the way to it.
constexpr SceneType editingScenes[] = {
    SceneType::DeckDetail,           SceneType::CardSelection,       SceneType::DeckJobSelection,
    SceneType::CardDetail,           SceneType::CharacterDetail,     SceneType::DeckMultiCardSelection,
    SceneType::MultipleJobSelection, SceneType::SupportJobSelection, SceneType::DeckMultiSupportJobSelection};

// The shop and the guild scenes are not editing scenes, so a move there also passes the checks.
// The two selection screens are, so a move between them goes ahead at once.
constexpr SceneType scenesInPlaceOfASelection[] = {SceneType::CardSelection, SceneType::DeckMultiCardSelection,
                                                   SceneType::ItemShopTop, SceneType::GuildTop,
                                                   SceneType::NotAffiliationGuild};

// The way back leads to the deck then.
void ForgetSelection() {
  // A live view of the history, which shrinks with each removal. From DeckDetail, CardSelection,
  // CardDetail the last two go and DeckDetail stays. The loop also stops at the first scene that
  // edits no deck, or when nothing is left.
  const auto& history = BaseController::queueDatas();
  while (!history.empty() && history.back().scene != NameOf(SceneType::DeckDetail) &&
         DeckEditingControllerExtension::IsEditScene(history.back().scene))
    BaseController::RemoveCurrentQueueData();
}

// Wrapped into the move itself, so that the history is cut only when the move runs. If the player
// stays, the way back is still whole.
Routine AfterForgettingSelection(Routine transitionSequence) {
  ForgetSelection();
  co_await transitionSequence;
}

std::string NoticeForInvalidDeck() {
  return LocalizationManager::LocalizeScript(
      "見た目装備がセットされていないため、\n編成を破棄しますがよろしいですか？");
}

Net::Http::Deck::UpdateDeckCardDataReq RequestOf(EquipmentEditWork& work) {
  // The request has one list for both sides: main weapons 4 and 9 with sub weapon 12 are sent as
  // 4, 9, 12. It starts as a copy, so the work's own lists stay apart.
  std::vector<int> limitBreaks = work.MainWeaponLimitBreakCardIds();
  std::ranges::copy(work.SubWeaponLimitBreakCardIds(), std::back_inserter(limitBreaks));
  return {.deckDataId = work.DeckDataId(),
          .characterDataId = work.CharacterDataId(),
          .multipleCharacterMstId = work.MultipleCharacterMstId(),
          .deckName = work.DeckName(),
          .weaponCardDataIds = work.MainWeaponCardDataIds(),
          .protectorCardDataIds = work.MainProtectorCardDataIds(),
          .nightMareCardDataIds = work.MainArtCardDataIds(),
          .subWeaponCardDataIds = work.SubWeaponCardDataIds(),
          .subProtectorCardDataIds = work.SubProtectorCardDataIds(),
          .subNightMareCardDataIds = work.SubArtCardDataIds(),
          .activateLimitBreakSkillCardDataIds = std::move(limitBreaks),
          .supportJobCharacterMstIds = work.DeckSupportJobMstIds()};
}

// Spaces and tags would hide a word from the filter.
RoutineOf<KeywordFilter::Result> Judge(std::string name) {
  // Each tag match ends at the nearest closing bracket, so "a <i>b</i>" becomes "ab" and the text
  // between two tags is still judged. Only the judged copy is changed. The expression is built
  // once, on first use, and never destroyed.
  static const Regex& spacesAndTags = *new Regex(R"(\s|<.*?>)");
  return Common::JudgeWords(spacesAndTags.Replace(name, ""));
}

}  // namespace

bool DeckEditingControllerExtension::IsEditScene(std::string_view sceneName) {
  return std::ranges::any_of(editingScenes, [&](SceneType scene) { return NameOf(scene) == sceneName; });
}

bool DeckEditingControllerExtension::IsCostOver(const EquipmentEditWork& work) {
  // A deck exactly at the limit is allowed: 100 of 100 passes, 101 is over. The user cache must be
  // set.
  return MainWeaponCost(work) > work.UserModelCache()->deckCost;
}

bool DeckEditingControllerExtension::IsAvatarWeaponEquipped(const EquipmentEditWork& work) {
  const auto& weapons = work.GetDeckCardDataIdsOf(DeckSlotType::MainWeapon);
  // Only the first slot counts, so the weapons 0, 8 are not enough. The test for an empty list has
  // to come first, since front needs an element.
  return !weapons.empty() && weapons.front() != 0;
}

std::string DeckEditingControllerExtension::CostOverNotice() { return LocalizationManager::Localize(21056); }
std::string DeckEditingControllerExtension::MessageMultiSelectCancel() {
  return LocalizationManager::Localize(51259, "一括選択を中止し、\n編集を破棄しますがよろしいですか？");
}

std::string DeckEditingControllerExtension::DefaultDeckName() {
  return LocalizationManager::Localize(21499, "装備セット");
}

void DeckEditingControllerExtension::PreTransitionSequence(const Ptr<EquipmentEditWork>& work,
                                                           const std::string& sceneName, Routine transitionSequence) {
  // Without main weapon slots no deck has been loaded into the work, and saving it would store an
  // empty one. The way to the login is never held up by questions either.
  const bool hasDeck = work && !work->MainWeaponCardDataIds().empty();
  if (!hasDeck || sceneName == NameOf(SceneType::Login))
    return Screen()->BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  // Stands before the test for editing scenes, so that even a move between those can't slip past
  // while the checks of an earlier move still wait for an answer.
  if (checks.IsRunning()) return;  // the move that came first is the one that goes on
  if (IsEditScene(sceneName))
    return Screen()->BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  checks = StartTask(LeaveAfterChecks(work, sceneName, std::move(transitionSequence)));
}

void DeckEditingControllerExtension::PreTransitionSequenceOfCardSelection(const Ptr<EquipmentEditWork>& work,
                                                                          const std::string& sceneName,
                                                                          Routine transitionSequence) {
  // The move is wrapped before it is handed on, so the history is cut whether it goes at once or
  // only after the checks.
  if (std::ranges::any_of(scenesInPlaceOfASelection, [&](SceneType scene) { return NameOf(scene) == sceneName; }))
    transitionSequence = AfterForgettingSelection(std::move(transitionSequence));
  PreTransitionSequence(work, sceneName, std::move(transitionSequence));
}

Routine DeckEditingControllerExtension::LeaveAfterChecks(Ptr<EquipmentEditWork> work, std::string sceneName,
                                                         Routine transitionSequence) {
  // A coroutine's parameters last as long as its frame, a local only until the body ends. Holding
  // the move in a local makes the refusal come as soon as the checks say no.
  Routine move = std::move(transitionSequence);  // letting go of it at the end refuses it
  if (!co_await MayLeave(*work)) co_return;
  // The work is marked only after the player may leave. Someone who stays goes on with an
  // unchanged work, unconfirmed choice included.
  work->SetHasUnconfirmedChoice(false);
  work->SetIsOutdated(true);
  Screen()->BaseController::PreTransitionSequence(sceneName, std::move(move));
}

RoutineOf<bool> DeckEditingControllerExtension::MayLeave(EquipmentEditWork& work) {
  // The checks run from what the player is in the middle of to what the save needs, and the first
  // refusal ends them. An unconfirmed choice is asked about even if nothing else has been edited.
  if (work.HasUnconfirmedChoice() && !co_await Ask(BaseController::CommonQuestionPopupName, MessageMultiSelectCancel()))
    co_return false;
  // A deck over the cost is never saved: the player either discards the changes or stays. Its name
  // is not looked at any more.
  if (IsCostOver(work)) co_return co_await AgreesToDiscard(work, CostOverNotice());
  if (!co_await ValidateDeckName(work)) {
    if (!badNameGivesWay) co_return false;
    // Puts an acceptable name in place of the bad one, so that the save below can still follow. A
    // deck that was never stored has no former name and gets the default.
    work.SetDeckName(work.StoredDeckName().empty() ? DefaultDeckName() : work.StoredDeckName());
  }
  // Cost and name are checked even for an unedited deck; only the weapon check and the save depend
  // on editing.
  if (!work.IsStartEditing()) co_return true;
  if (!IsAvatarWeaponEquipped(work)) co_return co_await AgreesToDiscard(work, NoticeForInvalidDeck());
  co_return co_await RequestSaveApi(work);
}

// When the filter can't tell, a name that the player has not made up passes: else there might be no way out.
RoutineOf<bool> DeckEditingControllerExtension::ValidateDeckName(const EquipmentEditWork& work) {
  using enum KeywordFilter::Result;
  const std::string name = work.DeckName();
  if (name.empty()) {
    // The popup is only a notice. Whatever the player does with it, the name is still missing and
    // the move is refused.
    co_await Ask(BaseController::CommonOKPopupName,
                 LocalizationManager::LocalizeScript("装備セット名を設定してください。"));
    co_return false;
  }
  const auto result = co_await Judge(name);
  // OK and GRAY pass. ERROR passes only for the stored or the default name, so a newly typed name
  // is refused while the filter can't judge it. Any other result is refused with a message that
  // depends on it.
  if (result == OK || result == GRAY) co_return true;
  if (result == ERROR && (name == work.StoredDeckName() || name == DefaultDeckName())) co_return true;
  co_await Ask(BaseController::CommonOKPopupName,
               Config::NGWordConfig::Refusal(result, Config::NGWordConfig::NGWordIncludedInDeckName()));
  co_return false;
}

// A deck that is refused is left unsaved, after its message. A call that was given up has told nothing: the player
// stays.
RoutineOf<bool> DeckEditingControllerExtension::RequestSaveApi(EquipmentEditWork& work) {
  const std::string notSaved = LocalizationManager::Localize(926100, "装備セットを保存できませんでした。");
  // Shared with the error callback, which fills it when the call fails. It keeps two cases apart:
  // no answer and still empty means the call was given up, while a text means it was refused and
  // the player is to read why.
  const auto refusal = std::make_shared<std::optional<std::string>>();
  const auto answer = co_await DeckApi::UpdateDeckCardData(
      RequestOf(work), {}, [refusal, notSaved](const std::vector<BriscResError>& errors) {
        *refusal = errors.empty() ? notSaved : errors.front().Message();
      });
  if (!answer && !*refusal) co_return false;
  // The answer of the popup is the result: OK lets the player leave without a save, closing it any
  // other way keeps them here.
  if (!answer || !answer->result)
    co_return co_await Ask(BaseController::CommonOKPopupName, refusal->value_or(notSaved));
  // A new deck gets its id from the answer, so that the next save changes this deck and does not
  // make another. The stored name follows, and the end of editing keeps the next move from saving
  // again.
  work.SetDeckDataId(answer->deckData.deckDataId);
  work.SetStoredDeckName(work.DeckName());
  work.EndEditing();
  co_return true;
}

// What is discarded must not be there again when the player comes back through the history, nor a selection that would
// go on with it.
RoutineOf<bool> DeckEditingControllerExtension::AgreesToDiscard(EquipmentEditWork& work, std::string question) {
  const bool agrees = co_await Ask(BaseController::CommonQuestionPopupName, std::move(question));
  if (agrees) {
    work.EndEditing();
    ForgetSelection();
  }
  co_return agrees;
}

// True for OK. The popup holds the only other share of the answer, so the wait ends however it goes.
RoutineOf<bool> DeckEditingControllerExtension::Ask(std::string popupName, std::string description) {
  // The move under way may have masked the screen and disabled its buttons. The popup could not be
  // answered unless both are undone first.
  for (const auto mask : {MaskType::Scene, MaskType::Transition}) IEventMask::Instance()->Hide(mask);
  BaseController::SetButtonEnabled(true);
  const auto isAgreed = std::make_shared<bool>(false);
  Screen()->OnShowPopup(popupName, GeneralPopupView::InitData{.description = std::move(description),
                                                              .okAct = [isAgreed] { *isAgreed = true; }});
  // While the popup stands, the count is 2. OK ends the wait through the flag; if the popup goes
  // without it, its action is released, the count falls to 1, and the answer is false.
  co_await Until([&] { return *isAgreed || isAgreed.use_count() == 1; });
  co_return *isAgreed;
}

}  // namespace Varek::Controller::Deck
