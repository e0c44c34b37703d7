#pragma once
#include "engine/ui/Image.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Common {

// The popup layer of a screen: its open popups one above the other, and the picture that dims everything behind the top
// one. Only the screen's controller talks to it.
class PopupList : public Component {
 public:
  static constexpr const char* commonPopupResourcesPath = "Prefab/Varek/CommonPopup/";
  // The popups that a screen has for itself stand in the folder of its name here.
  static constexpr const char* pagePopupPath = "Popup/";

  bool HasPagePopup(const std::string& popupName) const { return !FindPagePopup(popupName).empty(); }
  // Of a scene that was loaded beside this one.
  void AddPagePopupsOf(const std::string& sceneName);

  // A popup with its data, which nobody sees yet. None, with a line in the log, when there is no popup of that name or
  // when it can do nothing with the data.
  Ref<PopupView> Create(const std::string& popupName, const BaseInitialData& data = {});
  // One that all screens share, or one of another folder.
  Ref<PopupView> CreateCommon(const std::string& popupName, const BaseInitialData& data = {},
                              const std::string& path = {});
  Ref<PopupView> CreateFrom(const std::string& path, const BaseInitialData& data);  // the prefab's whole path

  // The action runs when the popup has appeared.
  void Show(const Ref<PopupView>& popupView, Callback<> action = {});
  // The action runs when it has disappeared. Nothing happens for a popup that is closed or closing already.
  void Hide(const Ref<PopupView>& popupView, Callback<> action = {});
  void HideImmediate(const Ref<PopupView>& popupView);

  Ref<PopupView> Popup() const;  // the top one
  bool IsOpen(const Ref<PopupView>& popupView) const;
  bool IsShowWebView() const;  // the top one is a web page
  int ActivePopupCount() const { return static_cast<int>(popupList.size()); }

  // Whether the screen behind the top popup is dimmed.
  void SetDimmed(bool value);

 protected:
  void OnCreate() override;

 private:
  std::string FindPagePopup(const std::string& popupName) const;
  bool Remove(const Ref<PopupView>& popupView);
  void UpdatePopupMask();
  void FadeMask(float from, float to);

  WIRED_AS(Image, pagePopupMask, "PopupBackgroundMask");
  std::vector<std::string> pagePopupFolders;
  std::vector<Ref<PopupView>> popupList;  // oldest first
};

}  // namespace Varek::View::Common
