/*
 * Runs the screen where a character and a level are chosen and a talk is started. The setup
 * fetches the event data, fills the pages and uncovers the screen. A level button remembers the
 * level and asks for confirmation, and the start button then requests the talk and moves on to its
 * scene. horizonIndex ties this together: it names the page shown, the character of the talk and
 * the page to come back to.
 */
#include "game/controller/chara_talk_event/CharaTalkEventSelectController.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventInitialData.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::CharaTalkEvent {

using Define = CharaTalkEventDefineClass;
using namespace View::CharaTalkEvent;

SCENE("CharaTalkEventSelect", CharaTalkEventSelectController);

void CharaTalkEventSelectController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) initData = *initial;
}

void CharaTalkEventSelectController::OnStart() {
  backButton->onClick.Add({this, &CharaTalkEventSelectController::OnTransitionSceneBackStart});
  StartTask(SetupCharaTalkSelectScene());
}

Routine CharaTalkEventSelectController::SetupCharaTalkSelectScene() {
  // Held in an optional so that it can be dropped in the middle of the routine, before anything
  // that the player has to answer.
  std::optional<EventMaskCanvasScope> mask(std::in_place, MaskType::Scene);
  const auto dataRes = co_await CharaTalkEventApi::GetCharaTalkEventDataList(
      {}, Callback(this, &CharaTalkEventSelectController::OnError));
  if (dataRes) co_await soundManager.CommonInit();
  mask.reset();
  // The mask is already gone here, because LeaveAfterError waits for the player to close the error
  // popup.
  if (!dataRes) co_return co_await LeaveAfterError();
  soundManager.PlayBgm();

  ticketCount = dataRes->ticketCount;
  userTicketNumText->SetText(TicketsText(ticketCount));
  for (const auto& page : selectPartsViewList) {
    page->SetupNeedTicketView(dataRes->talkEventData, ticketCount);
    page->GetObject().SetParent(selectCharacterScrollSnapSelector->Content().Get(), false);
    page->GetObject().SetActive(true);
  }
  // Comes before the selector is set up, which starts at the checked horizonIndex. With two pages,
  // a stored index of 2 is refused and the screen opens on page 0.
  SetCharaScrollIndex(initData.horizonIndex);
  selectCharacterScrollSnapSelector->InitScrollSnapSelector(static_cast<int>(selectPartsViewList.size()), 1,
                                                            horizonIndex, 0, true);
  co_await Seconds(Define::waitEffDefaultTime);
  // The tutorial loads in a task of its own, so the fade below goes on meanwhile.
  if (dataRes->isFirstPlay) OnClickShowTutorialButton();
  co_await Tween::Fade(fadeImage, 0, Define::waitEffDefaultTime);
  fadeImage->GetObject().SetActive(false);
}

Routine CharaTalkEventSelectController::LeaveAfterError() {
  // Leaving at once would take the error message away before it could be read.
  co_await Until([this] { return !IsOpenPopup(); });
  OnTransitionSceneBackStart();
}

void CharaTalkEventSelectController::OnTransitionSceneBackStart() {
  QuestOutBattleControllerExtension::TransitionToQuestEventTopScene();
}

void CharaTalkEventSelectController::SetCharaScrollIndex(int index) {
  if (index < 0 || index >= std::ssize(selectPartsViewList)) return;
  horizonIndex = index;
  selectPartsViewList[static_cast<size_t>(index)]->PlayLevelEffect();
}

void CharaTalkEventSelectController::OnScrollSnapUpdateIndex(int horizontalIndex, int, Ref<SceneObject>) {
  // While a popup is open the page stays fixed, so the talk that starts is with the character the
  // popup named.
  if (!IsOpenPopup()) SetCharaScrollIndex(horizontalIndex);
}

void CharaTalkEventSelectController::OnClickLevelSelectButton(int chosenLevel, int cost) {
  if (isStarting) return;
  // Kept for StartCharaTalkScene, as the start button passes no level.
  level = chosenLevel;
  OnShowPopup("CharaTalkEventUseTicketPopup",
              CharaTalkEventUseTicketPopupView::InitialData{cost, ticketCount, level, CurrentPage().CharaName()});
}

// Whatever comes of it, this screen is left.
void CharaTalkEventSelectController::OnClickHandshakeStartButton() {
  // The flag is set on the first press and stays set, so a double press sends one request.
  if (std::exchange(isStarting, true)) return;
  OnHidePopup(GetCurrentPopupView());
  StartTask(StartCharaTalkScene());
}

Routine CharaTalkEventSelectController::StartCharaTalkScene() {
  // Built before the wait from the page now shown. The title id starts at 0 and is filled in from
  // the answer.
  CharaTalkEventInitialData talk{CurrentPage().UniqueCharaId(), level, 0, CurrentPage().CharaName(), horizonIndex};
  std::optional<EventMaskCanvasScope> mask(std::in_place, MaskType::Scene);
  const auto answer = co_await CharaTalkEventApi::StartCharaTalkEventScene(
      talk.uniqueCharaId, level, {}, Callback(this, &CharaTalkEventSelectController::OnError));
  mask.reset();
  if (!answer) co_return co_await LeaveAfterError();
  talk.userTitleMstId = answer->userTitleMstId;
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();  // the answer doesn't say how many tickets are left
  DoNotAddQueueDataTransitionSceneStart(SceneType::CharaTalkEvent, talk);
}

void CharaTalkEventSelectController::OnClickShowTutorialButton() {
  // Ignores the button while the pictures are still loading, or once a talk is starting.
  if (!explaining.IsRunning() && !isStarting) explaining = StartTask(SetTutorialPopup());
}

Routine CharaTalkEventSelectController::SetTutorialPopup() {
  std::optional<EventMaskCanvasScope> mask(std::in_place, MaskType::Scene);
  for (const char* name : Define::tutorialResources)
    tutorialSprites.Fetch(*this, Define::tutorialAssetbundleName, name, name);
  // Every picture is requested before this wait, so the tutorial pages are not loaded one after
  // another.
  co_await tutorialSprites.Missing();
  mask.reset();
  std::vector<SpritePtr> pages;
  for (const char* name : Define::tutorialResources) pages.push_back(tutorialSprites.Get(name));
  OnShowPopup("CharaTalkEventTutorialPopup", CharaTalkEventTutorialPopupView::InitialData{pages});
}

}  // namespace Varek::Controller::CharaTalkEvent
