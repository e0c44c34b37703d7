#pragma once
#include "engine/stage/HitBox.h"
#include "engine/ui/Image.h"
#include "framework/game_lib/KeywordFilter.h"
#include "game/model/photo_editor/PhotoEditorDefineClass.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::PhotoEditor {

// A picture that the player has put on the photo: a stamp, a guild's title, or a plate with his own words.
//
// Each set-up runs as a task of the stamp, and ends with one of its actions. A plate is confirmed when its words are
// written and have passed the filter.
class PhotoEventStampPartsView : public Component {
 public:
  using EditMode = PhotoEditorDefineClass::EditMode;
  using ScaleSetting = PhotoEditorDefineClass::ScaleSetting;
  using RandomStampPartsClass = PhotoEditorDefineClass::RandomStampPartsClass;

  Routine SetupStampParts(std::string resourceName, bool isInputText, Callback<> success, Callback<> failed);
  Routine SetupStampParts_GuildTitle(int mstId, Callback<> success, Callback<> failed);
  // As a layout has it, and not selected. Without its picture it fails.
  Routine SetupStamp(RandomStampPartsClass stampData, Callback<> failed);

  bool IsSelected() const { return isSelected; }
  void SetIsSelected(bool value);

  void SetScaleByEditButton(EditMode editMode);
  void SetStampScale();
  bool IsMaxScale() const { return scaleSetting == ScaleSetting::MaxScale; }
  bool IsMinScale() const {
    return scaleSetting == (isInputField ? ScaleSetting::SecondScale : ScaleSetting::MinScale);
  }
  void SetRotateByEditButton() { SetRotateByValue(PhotoEditorDefineClass::rotateDegree); }
  void SetRotateByValue(float value);
  void SetImageInvert();
  void SetAsFirstSiblingByEditButton() { GetObject().SetAsFirstSibling(); }
  void SetAsLasSiblingByEditButton() { GetObject().SetAsLastSibling(); }
  void SetPosition(float pos_x, float pos_y) { GetObject().GetTransform().SetAnchoredPosition({pos_x, pos_y}); }
  // A ray then meets the foremost stamp first.
  void SetColliderZ();

  void InputFieldTextOnEndEdit();

 protected:
  void OnCreate() override;

 private:
  RoutineOf<bool> SetIconImage(std::string resourceName, bool isInputText);
  RoutineOf<bool> SetIconImage_GuildTitle(int mstId);
  bool ShowImage(const SpritePtr& sprite);
  void OpenInput(const std::string& resourceName);
  void FilterString(const std::string& text);
  void OnFiltered(Korvo::KeywordFilter::Result result);
  void FinishInput(bool isAccepted);

  WIRED(Image, frameImage);
  WIRED(Image, stampImage);
  WIRED(PublicInputField, inputField);
  WIRED(Image, touchableImage);
  WIRED_SELF(HitBox, stampCollider);

  ScaleSetting scaleSetting{};
  Vector2 originalSize;
  bool isInputField = false, isGuildTitle = false, isSelected = false;
  bool isFinishInputText = false, canCreate = false;
};

}  // namespace Varek::View::PhotoEditor
