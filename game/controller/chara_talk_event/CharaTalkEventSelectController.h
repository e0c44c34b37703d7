/*
 * Declares the controller of the selection screen, with its pages, ticket count and tutorial. Its
 * handlers share the page index, the chosen level and the ticket count, which the setup fills from
 * the server's answer. The start of a talk and the tutorial run as tasks, guarded by isStarting
 * and explaining.
 */
#pragma once
#include "game/controller/chara_talk_event/CharaTalkEventManagers.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventSelectInitialData.h"
#include "game/view/chara_talk_event/CharaTalkEventSelectViews.h"

namespace Varek::Controller::CharaTalkEvent {

// A page for each character, on which tickets buy talks with them.
class CharaTalkEventSelectController : public BaseController,
                                       public ICharaTalkEventSelectEventHandler,
                                       public IScrollSnapEventHandler {
 public:
  using InitialData = CharaTalkEventSelectInitialData;

  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneBackStart() override;

  void OnScrollSnapUpdateIndex(int horizontalIndex, int verticalIndex, Ref<SceneObject> view) override;
  void OnClickLevelSelectButton(int chosenLevel, int cost) override;
  void OnClickHandshakeStartButton() override;
  void OnClickShowTutorialButton() override;
  void OnClickSeButton(SECueName seCueName) override { soundManager.PlaySe(seCueName); }

 protected:
  void OnStart() override;

 private:
  using Page = View::CharaTalkEvent::CharaTalkEventSelectListPartsView;

  Routine SetupCharaTalkSelectScene();
  Routine StartCharaTalkScene();
  Routine SetTutorialPopup();
  void SetCharaScrollIndex(int index);
  // Only shows the errors. The routine that made the request sees the empty answer and calls
  // LeaveAfterError.
  void OnError(const std::vector<BriscResError>& errors) { OnShowErrorPopup(errors); }
  Routine LeaveAfterError();
  // Needs horizonIndex within the list. SetCharaScrollIndex is the place that changes it and
  // refuses other values.
  const Page& CurrentPage() const { return *selectPartsViewList[static_cast<size_t>(horizonIndex)]; }

  WIRED(ScrollSnapSelector, selectCharacterScrollSnapSelector);
  // Two pages, so the valid indexes are 0 and 1.
  WIRED_LIST(Page, selectPartsViewList, 2);
  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(Text, userTicketNumText);
  WIRED(View::CharaTalkEvent::CharaTalkEventTutorialButton, tutorialButton);
  WIRED(Image, fadeImage);

  InitialData initData;
  int ticketCount = 0, level = 0, horizonIndex = 0;
  // Set once a talk is requested, and from then on it blocks the level, start and tutorial
  // buttons.
  bool isStarting = false;
  Manager::Novel::SpriteTable tutorialSprites;
  // Tells whether the tutorial is still being prepared, so that it is not opened twice.
  TaskHandle explaining;
  CharaTalkEventSoundManager soundManager;
};

}  // namespace Varek::Controller::CharaTalkEvent
