#pragma once
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/photo_editor/PhotoEditorEvents.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/photo_editor/PhotoEditorButtons.h"
#include "game/view/photo_editor/PhotoEditorStampIconListView.h"
#include "game/view/photo_editor/PhotoEventStampPartsView.h"
#include "game/view/photo_editor/PhotoLayers.h"

namespace Varek::Controller::PhotoEditor {

using namespace View::PhotoEditor;

// What stands in front of the photo while it is edited.
class PhotoEditorPageFront : public Component {
 public:
  WIRED(PhotoEditorToggleButtonList, stampTabButtonList);
  WIRED(PhotoEditorStampIconListView, stampIconListView);
  WIRED_LIST(PhotoEditorEditModeButton, editModeButtons, 7);  // by EditMode

 protected:
  void OnCreate() override {
    for (int i = 0; i < std::ssize(editModeButtons); i++) editModeButtons[i]->editMode = EditMode(i);
  }

 private:
  WIRED(PhotoEditorHomeButton, homeButton);
  WIRED(PhotoEditorRandomButton, randomButton);
  WIRED(PhotoEditorResetButton, resetButton);
  WIRED(PhotoEditorShutterButton, shutterButton);
};

// The player composes a photo of stamps, and lets it pose for a screenshot of his device. Nothing of it is kept. After
// the battle of a photo stage it leads on to the battle's result; else it is the free photo, which has all stamps.
class PhotoEditorController : public BaseQuestOutBattleController,
                              public IStampIconClickEventHandler,
                              public IPhotoEditEventHandler,
                              public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = PhotoEditorInitialData;

  bool IsAutoTransition() const override { return false; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  void OnClickStampIcon(int id, bool isGuildTitle) override;
  void OnChangeTypeTab(EditType editType) override;
  void OnRandomApplyStamps() override;
  void OnGoToHomeScene() override;
  void OnShutter() override;
  void OnReset() override;
  void OnEditModeButton(EditMode editMode) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  using Stamp = Ref<PhotoEventStampPartsView>;

  bool IsScenario() const { return PhotoEditorDefineClass::canMovePhotoEditScene(questStageMstId); }
  // Both of the stages that the server names.
  bool IsScenario5th() const;
  bool IsScenario7th() const;
  Routine StartUp();
  Routine LoadGuildTitles();
  Routine SetupPhoto();

  void AddStamp(int id, bool isGuildTitle);
  Stamp CopyStamp();
  bool HasRoom();
  void Confirm(const Stamp& stamp);
  void Remove(const Stamp& stamp);
  Stamp SelectedStamp() const;
  void ResetAllSelectedStamp();
  void Select(const Stamp& stamp);
  void SetBtnEnable();
  void SetColliderZ();
  void DeleteAllStamps();
  void SetStampRandom();
  void SetFrameAndMask(int id);
  void OnPushBackgroundImage();
  void GrabStamp(Vector2 finger);

  Routine SetShutterAnimation();
  void SetTakePhotoPosition();
  void ResetEditPosition();
  void SetPhotoPosition(float y);
  void OnClickScreen();
  void AskToLeave();
  void Leave();

  WIRED(PhotoEventScenarioPartsView, rogoBackground);
  WIRED(PhotoArea, editRangeTransform);
  WIRED(Image, rogoRight);
  WIRED(PhotoEditorPageFront, pageFrontFadeParts);
  WIRED_TEMPLATE(PhotoEventStampPartsView, stampObj);
  WIRED(PhotoShutter, shutterObj);

  std::vector<Stamp> stampPartsList;  // confirmed ones, as they were made
  EditType selectTabType = EditType::Illust;
  Stamp selectStampRectTrans;  // follows the finger
  bool isScreenshotMode = false;
  int questStageMstId = 0, questDataId = 0;
  bool isAutoLap = false;
  GuildTitleModels guildTitleModelList;
  TaskHandle shutter;
};

}  // namespace Varek::Controller::PhotoEditor
