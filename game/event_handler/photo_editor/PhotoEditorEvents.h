#pragma once
#include "game/model/photo_editor/PhotoEditorDefineClass.h"

// What the palette, the tabs and the buttons tell the photo editor.
namespace Varek::EventHandler::PhotoEditor {

class IStampIconClickEventHandler {
 public:
  virtual void OnClickStampIcon(int id, bool isGuildTitle) = 0;
};

class IPhotoEditEventHandler {
 public:
  virtual void OnChangeTypeTab(PhotoEditorDefineClass::EditType editType) = 0;
  virtual void OnRandomApplyStamps() = 0;
  virtual void OnGoToHomeScene() = 0;
  virtual void OnShutter() = 0;
  virtual void OnReset() = 0;
  virtual void OnEditModeButton(PhotoEditorDefineClass::EditMode editMode) = 0;
};

}  // namespace Varek::EventHandler::PhotoEditor

namespace Varek {
using namespace EventHandler::PhotoEditor;
}  // namespace Varek
