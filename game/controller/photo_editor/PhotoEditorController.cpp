/*
 * Lets the player compose a photo from a background, a frame and stamps, and then view it as a
 * screenshot. StartUp loads the parts behind a mask; after that OnUpdate drags stamps in edit
 * mode, or takes a tap in screenshot mode. stampPartsList holds the stamps that count, and Select
 * clears the others before it marks one. SetBtnEnable must follow each change of selection or
 * scale, since the buttons are worked out from the selected stamp. The shutter turns screenshot
 * mode on; scenario stages leave from there, while free photos go back to editing.
 */
#include "game/controller/photo_editor/PhotoEditorController.h"

#include "engine/core/Random.h"
#include "engine/ui/Input.h"
#include "game/config/LoadedConfig.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/config/QuestSections.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::PhotoEditor {

using Define = PhotoEditorDefineClass;
using InitData = GeneralPopupView::InitData;

void PhotoEditorController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type leaves the members at their defaults.
  if (!initial) return;
  questStageMstId = initial->questStageMstId;
  questDataId = initial->questDataId;
  isAutoLap = initial->isAutoLap;
}

bool PhotoEditorController::IsScenario5th() const {
  return questStageMstId == LoadedConfig::Get<PhotoEventConfig>().photoEventSceneTypeScenario5th;
}

bool PhotoEditorController::IsScenario7th() const {
  return questStageMstId == LoadedConfig::Get<PhotoEventConfig>().photoEventSceneTypeScenario7th;
}

// --- Start

void PhotoEditorController::OnStart() {
  editRangeTransform->photoFrame->photoBackGroundButton->onClick.Add(
      {this, &PhotoEditorController::OnPushBackgroundImage});
  // Picture 1 is the starting frame, and OnReset goes back to it.
  SetFrameAndMask(1);
  SetBtnEnable();
  StartTask(StartUp());
}

Routine PhotoEditorController::StartUp() {
  {
    // The mask lasts to the closing brace, over all waits inside. It has to be gone before the
    // Until below, which would otherwise wait for this very mask.
    const EventMaskCanvasScope tips(MaskType::Tips);
    co_await LoadGuildTitles();
    co_await EndOfFrame();
    BgmManager::StopBgmAll();
    StartTransitionInAnimationWhenAnimationFinished();
    co_await SetupPhoto();
    const auto& palette = pageFrontFadeParts->stampIconListView;
    palette->isFreePhotoEditScene = !IsScenario();
    // Needs the titles from LoadGuildTitles, so that wait comes first.
    palette->SetStampIconList(selectTabType, guildTitleModelList);
  }
  co_await Until([] { return !IEventMask::Instance()->CheckIsMask(); });
  // When the tutorial plays, it takes the place of the greeting popup.
  if (CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(static_cast<int>(MiniTutorialType::RevivalPhotoEvent)))
    co_return;
  OnShowPopup(CommonOKPopupName, InitData{.description = LocalizationManager::Localize(52704, "写真撮影をしましょう")});
}

// Without them the palette has none.
Routine PhotoEditorController::LoadGuildTitles() {
  const auto guild = GuildModelRepository::GetOwn();
  if (!guild || !guild->IsAffiliation()) co_return;
  const auto& data = guild->GuildDataModel();
  // If the request fails, the error is shown and the list stays as it was; the start goes on
  // either way.
  const auto answer = co_await GuildApi::GuildTitleList({data.guildDataId}, {}, ShowErrors());
  if (answer)
    guildTitleModelList = GuildTitleModelFactory::CreateList(data.currentGuildTitleMstId, answer->guildTitleDataList);
}

Routine PhotoEditorController::SetupPhoto() {
  const auto& photo = editRangeTransform->photoFrame;
  int background = 1;
  // The stage sets the background in a scenario, so the player can't change it; the seventh closes
  // the character tab as well.
  if (IsScenario()) pageFrontFadeParts->stampTabButtonList->SetTabInteractiveDisable(EditType::Background);
  if (IsScenario5th()) {
    background = 7;
    // Only loaded here. These parts are made active in SetTakePhotoPosition, while those of the
    // seventh scenario are shown from the start.
    co_await photo->scenario5thParts->SetupScenarioImageParts(Define::scenario5thPartsName);
  } else if (IsScenario7th()) {
    background = 9;
    pageFrontFadeParts->stampTabButtonList->SetTabInteractiveDisable(EditType::Character);
    co_await photo->scenario7thParts->SetupScenarioImageParts(Define::scenario7thPartsName);
    photo->scenario7thParts->GetObject().SetActive(true);
  }
  co_await photo->photoBackGround->SetupBackground(background);
  co_await rogoBackground->SetupScenarioImageParts(Define::norogoBackgroundName);
}

// --- Fingers

void PhotoEditorController::OnUpdate() {
  const auto& finger = Input::FirstFinger();
  // Comes before the early returns, so a finger lifted while a popup or mask is up still lets go
  // of the stamp. Otherwise the stamp would jump to the next touch.
  if (!finger.isDown) selectStampRectTrans = nullptr;
  if (IsOpenPopup() || IEventMask::Instance()->CheckIsMask()) return;
  if (isScreenshotMode) {
    if (finger.wentDown) OnClickScreen();
    // Keeps the tap from grabbing a stamp as well.
    return;
  }
  if (finger.wentDown) GrabStamp(finger.position);
  if (!selectStampRectTrans) return;
  const auto& layer = editRangeTransform->photoFrame->stampRootTransform->GetTransform();
  // Brings the finger into the stamp layer's own space. With a layer moved by (100, 0) and scaled
  // by 2, a finger at (300, 50) gives (100, 25). The stamp takes this point itself; the distance
  // to where it was touched is not kept.
  const Vector2 place = layer.World().Inverse().Apply(finger.position);
  selectStampRectTrans->SetPosition(place.x, place.y);
}

// Only within the photo: a stamp may reach out of it, below the buttons.
void PhotoEditorController::GrabStamp(Vector2 finger) {
  const auto& photo = editRangeTransform->photoFrame->GetObject().GetTransform();
  if (!photo.LocalRect().Contains(photo.World().Inverse().Apply(finger))) return;
  const auto hit = HitBox::Nearest(Lens::OfCanvases().RayThrough(finger));
  const auto stamp = hit ? hit->GetComponent<PhotoEventStampPartsView>() : nullptr;
  // A touch that hits no stamp leaves the selection alone; clearing it is up to the background
  // button.
  if (!stamp) return;
  Select(stamp);
  selectStampRectTrans = stamp;
}

void PhotoEditorController::OnPushBackgroundImage() {
  ResetAllSelectedStamp();
  SetBtnEnable();
}

// --- Stamps

void PhotoEditorController::OnChangeTypeTab(EditType editType) {
  if (editType == selectTabType) return;
  selectTabType = editType;
  pageFrontFadeParts->stampIconListView->SetStampIconList(editType, guildTitleModelList);
}

void PhotoEditorController::OnClickStampIcon(int id, bool isGuildTitle) {
  // Frame and background replace what is there; the other tabs add a stamp to the photo.
  if (selectTabType == EditType::Frame) return SetFrameAndMask(id);
  if (selectTabType != EditType::Background) return AddStamp(id, isGuildTitle);
  const auto& background = editRangeTransform->photoFrame->photoBackGround;
  background->StartTask(background->SetupBackground(id));
}

void PhotoEditorController::AddStamp(int id, bool isGuildTitle) {
  // Room is checked at the tap and again after loading, since a stamp enters the list only when
  // its pictures have come. With one place left, two quick taps both pass here; the first to
  // finish is confirmed and the second is removed.
  if (!HasRoom()) return;
  const Stamp stamp = CopyStamp();
  const auto failed = [=, this] { Remove(stamp); };
  const auto success = [=, this] {
    if (HasRoom())  // others may have been quicker
      Confirm(stamp);
    else
      Remove(stamp);
  };
  const bool isInputText = selectTabType == EditType::InputText;
  if (isInputText) stamp->SetPosition(0, Define::inputFieldStampInitPosY);
  stamp->StartTask(
      isGuildTitle ? stamp->SetupStampParts_GuildTitle(id, success, failed)
                   : stamp->SetupStampParts(Define::KindOf(selectTabType).pictures[id], isInputText, success, failed));
}

// Gives an active copy in the middle of the stamp layer. It is not in stampPartsList yet; the
// caller decides when it counts.
PhotoEditorController::Stamp PhotoEditorController::CopyStamp() {
  const Stamp stamp = Instantiate(stampObj, editRangeTransform->photoFrame->stampRootTransform.Get());
  stamp->GetObject().SetActive(true);
  stamp->SetPosition(0, 0);
  return stamp;
}

// Tells the player when not.
bool PhotoEditorController::HasRoom() {
  if (std::ssize(stampPartsList) < Define::maxStampPartsNum) return true;
  OnShowPopup(CommonOKPopupName, InitData{.description = LocalizationManager::Localize(
                                              52703, "スタンプは100個以上配置することは出来ません。")});
  return false;
}

void PhotoEditorController::Confirm(const Stamp& stamp) {
  if (stamp->GetObject().IsDying()) return;  // the photo has just been cleared
  stampPartsList.push_back(stamp);
  // Loading may end after the shutter. SetTakePhotoPosition cleared the selection before this
  // stamp was listed, so it must come in unselected.
  if (isScreenshotMode)
    stamp->SetIsSelected(false);
  else
    Select(stamp);
  SetColliderZ();
}

void PhotoEditorController::Remove(const Stamp& stamp) {
  // Finds nothing for a stamp that failed before it was confirmed, which is fine: the object still
  // has to go.
  std::erase(stampPartsList, stamp);
  stamp->GetObject().Destroy();
}

// Gives an empty Stamp when none is selected, which callers must test for.
PhotoEditorController::Stamp PhotoEditorController::SelectedStamp() const {
  const auto selected = std::ranges::find_if(stampPartsList, [](const Stamp& stamp) { return stamp->IsSelected(); });
  return selected == stampPartsList.end() ? Stamp() : *selected;
}

void PhotoEditorController::ResetAllSelectedStamp() {
  for (const auto& stamp : stampPartsList) stamp->SetIsSelected(false);
}

void PhotoEditorController::Select(const Stamp& stamp) {
  ResetAllSelectedStamp();
  stamp->SetIsSelected(true);
  SetBtnEnable();
}

void PhotoEditorController::SetBtnEnable() {
  const Stamp stamp = SelectedStamp();
  for (const auto& button : pageFrontFadeParts->editModeButtons) {
    // Without a stamp all the buttons are off. With one at its largest scale, ScaleUp alone is off
    // and the rest stay usable.
    const bool isAtEnd = stamp && ((button->editMode == EditMode::ScaleUp && stamp->IsMaxScale()) ||
                                   (button->editMode == EditMode::ScaleDown && stamp->IsMinScale()));
    button->SetInteractable(stamp && !isAtEnd);
  }
}

// GrabStamp takes the nearest hit box along its ray, so the depths are set anew after stamps have
// been added or edited.
void PhotoEditorController::SetColliderZ() {
  for (const auto& stamp : stampPartsList) stamp->SetColliderZ();
}

void PhotoEditorController::OnEditModeButton(EditMode editMode) {
  const Stamp stamp = SelectedStamp();
  if (!stamp) return;
  switch (editMode) {
    case EditMode::Delete: Remove(stamp); break;
    case EditMode::Inverse: stamp->SetImageInvert(); break;
    case EditMode::Backmost: stamp->SetAsFirstSiblingByEditButton(); break;
    case EditMode::Frontmost: stamp->SetAsLasSiblingByEditButton(); break;
    case EditMode::Rotate: stamp->SetRotateByEditButton(); break;
    case EditMode::ScaleDown:
    case EditMode::ScaleUp: stamp->SetScaleByEditButton(editMode); break;
  }
  // Needed after the edit: a deletion leaves no selected stamp and turns the buttons off, and a
  // scaling may have reached its end.
  SetBtnEnable();
  SetColliderZ();
}

void PhotoEditorController::OnRandomApplyStamps() {
  SetStampRandom();
  SetBtnEnable();
  SetColliderZ();
}

void PhotoEditorController::OnReset() {
  DeleteAllStamps();
  SetFrameAndMask(1);
  SetBtnEnable();
}

// Those that are not confirmed yet go, too.
void PhotoEditorController::DeleteAllStamps() {
  stampPartsList.clear();
  selectStampRectTrans = nullptr;
  // Goes through the layer's children and not the list, because CopyStamp puts a stamp there
  // before Confirm lists it.
  for (auto* stamp : editRangeTransform->photoFrame->stampRootTransform->Children()) stamp->Destroy();
}

void PhotoEditorController::SetStampRandom() {
  // This local copy has to live to the end of the method, as layout refers into it.
  const auto layouts = IsScenario7th() ? Define::scenario07RandomLayouts() : Define::randomLayouts();
  const auto& layout = layouts[Random::Range(0, static_cast<int>(layouts.size()))];
  DeleteAllStamps();
  for (const auto& stampData : layout.stamps) {
    const Stamp stamp = CopyStamp();
    // Listed at once, unlike in AddStamp, so a failed load has to take it out of the list again.
    // None of these stamps is selected here.
    stampPartsList.push_back(stamp);
    stamp->StartTask(stamp->SetupStamp(stampData, [=, this] { Remove(stamp); }));
  }
  SetFrameAndMask(layout.frame);
}

// Frame and mask change as a pair, so an id needs an entry in both tables.
void PhotoEditorController::SetFrameAndMask(int id) {
  editRangeTransform->photoFrame->SetFrameImage(Define::KindOf(EditType::Frame).pictures[id], id, true);
  editRangeTransform->photoFrameMask->SetFrameImage(Define::maskDic[id], id, false);
}

// --- Screenshot

void PhotoEditorController::OnShutter() {
  // A second press during the animation is ignored, so the change to screenshot mode isn't started
  // twice.
  if (shutter.IsRunning()) return;
  SeManager::PlayPhotoEditorShutterSe();
  shutter = StartTask(SetShutterAnimation());
}

Routine PhotoEditorController::SetShutterAnimation() {
  constexpr int ofFreePhoto = 1, ofScenario = 2;
  shutterObj->GetObject().SetActive(true);
  shutterObj->animator->SetInteger("Play", IsScenario() ? ofScenario : ofFreePhoto);
  co_await Seconds(0.2);
  // The view changes 0.2 seconds in, while the shutter is still shown. The wait below adds the
  // full length of the animator's state: with one second, the shutter is up for 1.2 seconds in
  // all.
  SetTakePhotoPosition();
  co_await Seconds(shutterObj->animator->CurrentState().length);
  shutterObj->GetObject().SetActive(false);
}

void PhotoEditorController::SetTakePhotoPosition() {
  ResetAllSelectedStamp();
  SetBtnEnable();
  SetPhotoPosition(Define::editModePhotoPosY);
  pageFrontFadeParts->GetObject().SetActive(false);
  isScreenshotMode = true;
  if (IsScenario5th()) editRangeTransform->photoFrame->scenario5thParts->GetObject().SetActive(true);
  // Shown for free photos alone, and hidden again by ResetEditPosition.
  rogoRight->GetObject().SetActive(!IsScenario());
}

// Reached from OnClickScreen for free photos only, so there are no scenario parts to put back.
void PhotoEditorController::ResetEditPosition() {
  SetPhotoPosition(Define::screenshotModePhotoPosY);
  pageFrontFadeParts->GetObject().SetActive(true);
  isScreenshotMode = false;
  rogoRight->GetObject().SetActive(false);
}

void PhotoEditorController::SetPhotoPosition(float y) {
  editRangeTransform->GetObject().GetTransform().SetAnchoredPosition({0, y});
}

// A scenario photo has no way back to editing: the tap asks whether to leave, and declining stays
// in screenshot mode.
void PhotoEditorController::OnClickScreen() {
  if (IsScenario())
    AskToLeave();
  else
    ResetEditPosition();
}

// --- Leaving

void PhotoEditorController::OnGoToHomeScene() { AskToLeave(); }

void PhotoEditorController::AskToLeave() {
  // Keeps a second question from opening over a popup that is already there.
  if (IsOpenPopup()) return;
  OnShowPopup(CommonQuestionPopupName,
              InitData{.description = LocalizationManager::Localize(52702, "撮影を終了しますか？"),
                       .okAct = {this, &PhotoEditorController::Leave}});
}

// Free photos return to the event's top scene. A scenario passes on the ids and the lap flag that
// Initialize took, so the result scene depends on that data having been given.
void PhotoEditorController::Leave() {
  if (!IsScenario()) return OnTransitionSceneStart(SceneType::QuestEventTop);
  extension->TransitionToQuestResultScene(questDataId, questStageMstId, true, isAutoLap);
}

SCENE("PhotoEditor", PhotoEditorController);

}  // namespace Varek::Controller::PhotoEditor
