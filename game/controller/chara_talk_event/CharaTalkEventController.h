/*
 * Declares the controller of the talk scene, which turns view events into steps through a list of
 * rows. The public handlers take taps, answers and log buttons, while the private routines load
 * the scene, show a row and run its effect. Effects run as tasks beside the input, so the position
 * and the two effect members at the end are shared between them.
 */
#pragma once
#include "game/controller/chara_talk_event/CharaTalkEventManagers.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventInitialData.h"
#include "game/view/chara_talk_event/CharaTalkEventViews.h"

namespace Varek::Controller::CharaTalkEvent {

// Plays one talk with a character, row by row and only ever forward, and returns to the selection.
class CharaTalkEventController : public BaseController, public ICharaTalkEventEventHandler {
 public:
  using InitialData = CharaTalkEventInitialData;

  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  // Data of another type is ignored and initData keeps its defaults.
  void Initialize(const BaseInitialData& data) override;

  // Despite its name, nextIndex is a talk number counted from 1.
  void OnClickSelectCommandButton(int id, int nextIndex) override;
  void OnClickMoveNextButton() override;
  void OnClickLogButton() override { ShowLog(true); }
  void OnClickLogCloseButton() override { ShowLog(false); }
  void OnLogVoicePlayButton(const TalkEventStoryMstModel& row) override { soundManager.PlayStorySound(row, false); }
  void OnClickSeButton(SECueName seCueName) override { soundManager.PlaySe(seCueName); }

 protected:
  void OnStart() override { StartTask(Initialise()); }

 private:
  using Define = CharaTalkEventDefineClass;

  Routine Initialise();
  Routine LoadScenery(Ref<Image> image, const char* name);
  Routine LoadTitle();
  void SetTalkEventParts(int index);
  int CheckNextIndex() const;
  // The panel's own active flag is the state: SetTalkEventParts sets it for each row and an answer
  // clears it.
  bool IsAsking() const { return selectCommandView->GetObject().IsActiveSelf(); }
  void MoveNext();
  void SetObjectMotion(Define::ReactionType reaction);
  void ShowLog(bool isShown);
  void ExitScene();

  void SetEffect(const TalkEventStoryMstModel& row);
  void FadeIn(Color color, float duration);
  Routine FadeOut(Color color, float duration);
  Routine WaitEmotionEff(Ref<SceneObject> obj, float duration);
  Routine WaitSpecialEff(Ref<SceneObject> obj, float duration);
  // Call it while currentIndex is the row of the effect, because that row is the one it marks and
  // later leaves.
  void LeadOnAfter(Routine effect);
  Routine MoveNextAfter(Routine effect);
  void HideWords();

  WIRED(Image, bgImage);
  WIRED(View::CharaTalkEvent::CharaTalkEventParsonObjView, zeravaBroObj);
  WIRED(View::CharaTalkEvent::CharaTalkEventParsonObjView, charaObj);
  WIRED(Image, tableImage);
  WIRED(SceneObject, positiveEff);
  WIRED(SceneObject, negativeEff);
  WIRED(Image, fadeImage);
  WIRED(View::CharaTalkEvent::CharaTalkEventStoryPartsView, charaTalkEventStoryPartsView);
  WIRED(SceneObject, clearEff);
  WIRED(View::CharaTalkEvent::CharaTalkEventTitleView, getTitleEff);
  WIRED(SceneObject, touchEff);
  WIRED(View::CharaTalkEvent::CharaTalkEventMoveNextButton, moveNextButton);
  WIRED(View::CharaTalkEvent::CharaTalkEventSelectCommandView, selectCommandView);
  WIRED(View::CharaTalkEvent::CharaTalkEventLogButton, logButtonObj);
  WIRED(View::CharaTalkEvent::CharaTalkEventLogWindowView, logWindow);
  WIRED(Image, loadingParts);

  InitialData initData;
  // Sorted by talkNo before the first row is shown, and indexed by currentIndex.
  std::vector<TalkEventStoryMstModel> talkEventStoryMstModelList;
  TalkEventStoryMstModel currentData;  // none before the first row and after the last
  // Starts one before the first row, so that the step to row 0 counts as forward. While negative,
  // it also keeps the log shut.
  int currentIndex = -1;
  int rowLedByEffect = -1;  // its effect leads on from there, so a tap doesn't
  bool isShowEff = false;   // an effect waits for a tap
  CharaTalkEventSpriteManager spriteManager;
  CharaTalkEventSoundManager soundManager;
};

}  // namespace Varek::Controller::CharaTalkEvent
