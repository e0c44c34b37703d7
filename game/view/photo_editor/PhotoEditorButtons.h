/*
 * Turns touches on the photo editor's buttons into calls to IPhotoEditEventHandler. A touch on a
 * tab has two effects: Execute reports its type to the handler, and the listener that the list
 * adds to onClick moves the mark.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/event_handler/photo_editor/PhotoEditorEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::PhotoEditor {

using EditType = PhotoEditorDefineClass::EditType;
using EditMode = PhotoEditorDefineClass::EditMode;

// Calls without an argument need only the method as template argument; the buttons below pass a
// value and so override Execute.
class PhotoEditorHomeButton : public ClickButton<&IPhotoEditEventHandler::OnGoToHomeScene> {};
class PhotoEditorRandomButton : public ClickButton<&IPhotoEditEventHandler::OnRandomApplyStamps> {};
class PhotoEditorResetButton : public ClickButton<&IPhotoEditEventHandler::OnReset> {};
class PhotoEditorShutterButton : public ClickButton<&IPhotoEditEventHandler::OnShutter> {};

class PhotoEditorEditModeButton : public BaseButton<IPhotoEditEventHandler> {
 public:
  // Whoever sets up the button assigns the mode, which otherwise is the one numbered 0.
  EditMode editMode{};

 protected:
  void Execute(IPhotoEditEventHandler& controller) override { controller.OnEditModeButton(editMode); }
};

class PhotoEditorChangeTypeTab : public BaseButton<IPhotoEditEventHandler> {
 public:
  EditType TabEditType() const { return editType; }

 protected:
  void Execute(IPhotoEditEventHandler& controller) override { controller.OnChangeTypeTab(editType); }

 private:
  // Should differ between the tabs of a list: SetButton marks each tab of a type, while
  // SetTabInteractiveDisable locks only the first.
  AUTHORED(EditType, editType, EditType::Illust);
};

class PhotoEditorToggleButton : public Component {
 public:
  WIRED(PhotoEditorChangeTypeTab, selectButton);
  WIRED(Image, selectedImage);
};

// The tabs of the palette. The one that was touched last is marked.
class PhotoEditorToggleButtonList : public Component {
 public:
  void SetButton(EditType type);
  // Takes the place in the list, not the number of an EditType. An index outside the list leaves
  // no tab marked.
  void UpdateView(int index);
  void SetTabInteractiveDisable(EditType type);

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(PhotoEditorToggleButton, toggleButtonList, 7);
};

}  // namespace Varek::View::PhotoEditor
