/*
 * Puts a picture on one stamp of the photo, takes the player's words if it is a plate, and carries
 * out the edits. The set-ups are coroutines that wait for a sprite and hand it to ShowImage, which
 * stores originalSize and a starting scale. SetStampScale derives the sizes of picture, frame,
 * handle and hit area from these, so it has to run after each change to them. For a plate the
 * set-up also waits for the input path to raise isFinishInputText; canCreate then decides which
 * callback runs.
 */
#include "game/view/photo_editor/PhotoEventStampPartsView.h"

#include "common/asset_bundles/AssetLoader.h"
#include "engine/data/Regex.h"
#include "game/asset_bundle/guild_title/GuildTitleAssetLoader.h"
#include "game/asset_bundle/photo_editor/PhotoStampAssetLoader.h"
#include "game/config/NGWordConfig.h"
#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"

namespace Varek::View::PhotoEditor {

using Define = PhotoEditorDefineClass;
using Korvo::KeywordFilter;

void PhotoEventStampPartsView::OnCreate() {
  // Each part stays hidden until its own step shows it: ShowImage the picture, SetIsSelected the
  // frame and the handle, OpenInput the field.
  for (Image* image : {stampImage.Get(), frameImage.Get(), touchableImage.Get()}) image->GetObject().SetActive(false);
  inputField->GetObject().SetActive(false);
  inputField->onEndEdit.Add([this](const std::string&) { InputFieldTextOnEndEdit(); });
}

void PhotoEventStampPartsView::SetIsSelected(bool value) {
  isSelected = value;
  frameImage->GetObject().SetActive(value);
  touchableImage->GetObject().SetActive(value);
}

// --- Set-up

Routine PhotoEventStampPartsView::SetupStampParts(std::string resourceName, bool isInputText, Callback<> success,
                                                  Callback<> failed) {
  const bool hasImage = co_await SetIconImage(std::move(resourceName), isInputText);
  // Without a picture no input was opened and nothing would raise the flag, so the wait is skipped
  // and canCreate, still false, leads to failed.
  if (hasImage && isInputText) co_await Until([this] { return isFinishInputText; });
  if (canCreate)
    success();
  else
    failed();
}

Routine PhotoEventStampPartsView::SetupStampParts_GuildTitle(int mstId, Callback<> success, Callback<> failed) {
  if (co_await SetIconImage_GuildTitle(mstId))
    success();
  else
    failed();
}

Routine PhotoEventStampPartsView::SetupStamp(RandomStampPartsClass stampData, Callback<> failed) {
  if (!co_await SetIconImage(stampData.resourceName, false)) co_return failed();
  // Has to follow SetIconImage, because ShowImage resets the scale to ThirdScale.
  scaleSetting = stampData.scaleSetting;
  SetStampScale();
  SetPosition(stampData.position.x, stampData.position.y);
  // Inverting toggles and rotating adds, so the layout's values come out right only on a stamp
  // that is neither mirrored nor turned yet.
  if (stampData.isInverse) SetImageInvert();
  SetRotateByValue(stampData.rotate);
  SetIsSelected(false);
}

RoutineOf<bool> PhotoEventStampPartsView::SetIconImage(std::string resourceName, bool isInputText) {
  const auto sprite = co_await AssetLoader::Whole(
      PhotoStampAssetLoader::LoadStampIconSprite(Define::materialAssetbundleName, resourceName));
  if (!ShowImage(sprite)) co_return false;
  // Comes after ShowImage, which sets canCreate; OpenInput takes it back until the words are
  // accepted.
  if (isInputText) OpenInput(resourceName);
  co_return true;
}

RoutineOf<bool> PhotoEventStampPartsView::SetIconImage_GuildTitle(int mstId) {
  // Set before ShowImage, since SetStampScale reads it there to double the size.
  isGuildTitle = true;
  co_return ShowImage(co_await AssetLoader::Whole(
      GuildTitleAssetLoader::LoadGuildTitleSprite(GuildTitleMstModelRepository::GetByGuildTitleMstId(mstId))));
}

// False: there is none.
bool PhotoEventStampPartsView::ShowImage(const SpritePtr& sprite) {
  if (!sprite) return false;
  stampImage->SetSprite(sprite);
  scaleSetting = ScaleSetting::ThirdScale;
  originalSize = sprite->Size();
  SetStampScale();
  stampImage->SetKind(Image::Kind::Simple);
  stampImage->SetKeepsAspect(true);
  stampImage->GetObject().SetActive(true);
  return canCreate = true;
}

// --- Words of the player's own

void PhotoEventStampPartsView::OpenInput(const std::string& resourceName) {
  const bool isFirstPlate = resourceName == Define::inputTextDic(1);
  // From here on IsMinScale stops at SecondScale, so a plate can't be made as small as a plain
  // stamp.
  isInputField = true;
  canCreate = false;
  inputField->GetObject().SetActive(true);
  inputField->TextComponent()->SetColor(isFirstPlate ? ViewDefine::labelDarkBrownColor : ViewDefine::labelWhiteColor);
  inputField->GetObject().GetTransform().SetLocalPosition({0, isFirstPlate ? Define::inputFieldPartsType1TextPosY : 0});
  inputField->StartEditing();
}

void PhotoEventStampPartsView::InputFieldTextOnEndEdit() {
  if (!GetObject().IsActive() || GetObject().IsDying()) return;  // the plate goes while its words are written
  FilterString(inputField->GetText());
}

void PhotoEventStampPartsView::FilterString(const std::string& text) {
  // No words are accepted without asking the filter, and the field is left with a single space.
  if (text.empty()) {
    inputField->SetText(" ");
    return FinishInput(true);
  }
  // Only the copy for the filter is stripped: "a <b>b</b> c" is judged as "abc", while the field
  // keeps what was typed.
  static const auto& spacesAndTags = *new Regex(R"(\s|<.*?>)");
  inputField->SetInteractable(false);
  const auto judge = Guarded(this, [this](KeywordFilter::Result result) { OnFiltered(result); });
  // If the filter returns false, the case is handled as an ERROR result, so that the waiting
  // set-up still gets an end.
  if (!KeywordFilter::Filter(spacesAndTags.Replace(text, ""), judge)) OnFiltered(KeywordFilter::Result::ERROR);
}

void PhotoEventStampPartsView::OnFiltered(KeywordFilter::Result result) {
  // GRAY passes like OK. Any other result ends the input only when the popup is confirmed, so
  // failed runs after that.
  if (result == KeywordFilter::Result::GRAY || result == KeywordFilter::Result::OK) return FinishInput(true);
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName,
                           GeneralPopupData{.description = Config::NGWordConfig::Refusal(result),
                                            .okAct = Guarded(this, [this] { FinishInput(false); })});
}

void PhotoEventStampPartsView::FinishInput(bool isAccepted) {
  canCreate = isAccepted;
  isFinishInputText = true;
  inputField->SetInteractable(false);
}

// --- Edits

void PhotoEventStampPartsView::SetStampScale() {
  const float scale = Define::scaleDegree[static_cast<int>(scaleSetting)], enlarged = isGuildTitle ? 2 : 1;
  const Vector2 size = originalSize * scale * enlarged;
  stampImage->GetObject().GetTransform().SetSize(size);
  // The frame's degree is added to the scale, so the margin stays the same at each setting. If a
  // picture is 200 wide, the scale 0.5 and the degree 0.1, the picture gets 100 and the frame 120.
  const Vector2 frame = originalSize * (scale + Define::frameScaleDegree) * enlarged;
  frameImage->GetObject().GetTransform().SetSize(frame);
  touchableImage->GetObject().GetTransform().SetLocalPosition({frame.x / 2, -frame.y / 2});
  const float words = scale / Define::scaleDegree[static_cast<int>(ScaleSetting::ThirdScale)];  // fill their plate
  inputField->GetObject().GetTransform().SetScale({words, words});
  stampCollider->SetArea({-size.x / 2, -size.y / 2, size.x, size.y});
}

void PhotoEventStampPartsView::SetScaleByEditButton(EditMode editMode) {
  // The step is 0 at either limit and for other modes. The sum is cast back and indexes
  // scaleDegree, so the settings must stay consecutive and in the table's order.
  const int step = editMode == EditMode::ScaleUp && !IsMaxScale()     ? 1
                   : editMode == EditMode::ScaleDown && !IsMinScale() ? -1
                                                                      : 0;
  scaleSetting = static_cast<ScaleSetting>(static_cast<int>(scaleSetting) + step);
  SetStampScale();
}

void PhotoEventStampPartsView::SetRotateByValue(float value) {
  auto& transform = GetObject().GetTransform();
  transform.SetRotation(transform.Rotation() + value);
}

void PhotoEventStampPartsView::SetImageInvert() {
  // The words are mirrored along with the picture, and a second call restores both.
  for (SceneObject* object : {&stampImage->GetObject(), &inputField->GetObject()})
    object->GetTransform().SetMirrored(!object->GetTransform().IsMirrored());
}

void PhotoEventStampPartsView::SetColliderZ() {
  const auto* layer = GetObject().Parent();
  // Among three siblings the first gets depth 3 and the last 1. The value depends on order and
  // number, so it is out of date once a stamp is added, removed or moved.
  stampCollider->SetDepth(static_cast<float>(std::ssize(layer->Children()) - GetObject().SiblingIndex()));
}

}  // namespace Varek::View::PhotoEditor
