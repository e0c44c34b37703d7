/*
 * Turns popup names into prefabs and keeps the open ones stacked above a dimming mask. Making and
 * showing are separate steps: the Create functions return a filled but inactive popup, and Show
 * puts it on popupList and animates it. Closing takes it off the list at once, though its object
 * lives until the way out has ended. The mask follows that list.
 */
#include "game/view/common/popup/PopupList.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "game/view/web_view/WebViewPopupParts.h"

namespace Varek::View::Common {

void PopupList::OnCreate() {
  AddPagePopupsOf(GetObject().GetScene()->Name());
  SetDimmed(false);
}

void PopupList::AddPagePopupsOf(const std::string& sceneName) {
  // Scene "GuildTop" gives "Popup/GuildTop/", which FindPagePopup puts before the bare popup name.
  pagePopupFolders.push_back(pagePopupPath + sceneName + "/");
}

std::string PopupList::FindPagePopup(const std::string& popupName) const {
  // Folders are tried in the order they were added, so the first match wins when two scenes use
  // the same name.
  for (const auto& folder : pagePopupFolders)
    if (Prefabs::IsKnown(folder + popupName)) return folder + popupName;
  return {};
}

Ref<PopupView> PopupList::Create(const std::string& popupName, const BaseInitialData& data) {
  const std::string path = FindPagePopup(popupName);
  // A name found in no folder is tried as a whole path; CreateFrom logs it if that is unknown too.
  return CreateFrom(path.empty() ? popupName : path, data);
}

Ref<PopupView> PopupList::CreateCommon(const std::string& popupName, const BaseInitialData& data,
                                       const std::string& path) {
  return CreateFrom((path.empty() ? commonPopupResourcesPath : path) + popupName, data);
}

Ref<PopupView> PopupList::CreateFrom(const std::string& path, const BaseInitialData& data) {
  if (!Prefabs::IsKnown(path)) {
    Log::Error("ポップアップは見つかりませんでした：{}", path);
    return {};
  }
  const auto object = Prefabs::Instantiate(path, &GetObject());
  object->SetActive(false);
  const auto popup = object->GetComponent<PopupView>();
  // Stays false unless SetData returns true, and then the new object is destroyed again.
  bool isFilled = false;
  Protect(path.c_str(), [&] { isFilled = popup->SetData(data); });
  if (isFilled) return popup;
  Log::Error("The popup {} can't show what it was opened with", path);
  object->Destroy();
  return {};
}

void PopupList::Show(const Ref<PopupView>& popupView, Callback<> action) {
  const bool isFirst = popupList.empty();
  popupList.push_back(popupView);
  UpdatePopupMask();
  if (isFirst) FadeMask(0, 1);
  popupView->DoShow(GetObject(), std::move(action));
}

bool PopupList::Remove(const Ref<PopupView>& popupView) { return popupView && std::erase(popupList, popupView) > 0; }

void PopupList::Hide(const Ref<PopupView>& popupView, Callback<> action) {
  // Leaving the list before the animation makes a second Hide do nothing, and Popup() already
  // gives the one below.
  if (!Remove(popupView)) return;
  if (popupList.empty()) FadeMask(1, 0);
  popupView->Hide(Guarded(this, [this, popupView, action = std::move(action)] {
    // The mask stays enabled until here so that its fade can be seen. The action comes last, when
    // the popup's destruction has been requested.
    UpdatePopupMask();
    popupView->GetObject().Destroy();
    if (action) action();
  }));
}

void PopupList::HideImmediate(const Ref<PopupView>& popupView) {
  if (!Remove(popupView)) return;
  UpdatePopupMask();
  popupView->GetObject().SetActive(false);
  popupView->GetObject().Destroy();
}

bool PopupList::IsOpen(const Ref<PopupView>& popupView) const {
  return popupView && std::ranges::count(popupList, popupView) > 0;
}

Ref<PopupView> PopupList::Popup() const { return popupList.empty() ? Ref<PopupView>() : popupList.back(); }

bool PopupList::IsShowWebView() const { return dynamic_cast<WebViewPopupParts*>(Popup().Get()); }

void PopupList::UpdatePopupMask() {
  const auto top = Popup();
  SetDimmed(static_cast<bool>(top));
  if (!top) return;
  // The order of these two calls matters: with A open and B on top, the siblings end as A, mask,
  // B.
  pagePopupMask->GetObject().SetAsLastSibling();
  top->GetObject().SetAsLastSibling();
}

void PopupList::SetDimmed(bool value) { pagePopupMask->SetEnabled(value); }

void PopupList::FadeMask(float from, float to) {
  constexpr double seconds = 0.2;
  pagePopupMask->SetVisibility(from);
  Tween::Property(pagePopupMask, &Image::Visibility, &Image::SetVisibility, to, seconds).SetUnscaled();
}

}  // namespace Varek::View::Common
