/*
 * Creates the developers' tools on demand as a child object, which loads its page on start and
 * destroys itself on closing.
 */
#include "game/view/web_view/DebugParts.h"

#include "engine/core/Log.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::WebView {

void BannerParts::OnStart() { Log::Error("BannerParts Open WebView"); }

std::string DebugToolParts::GetUrl() const {
  const auto user = UserModelRepository::GetOwn();
  // Without a user the address stays bare; user 42 adds "?userId=42".
  return user ? fmt::format("{}?userId={}", Url.Get(), user->userId) : Url.Get();
}

void DebugToolParts::OnStart() {
  closeButton->onClick.Add({this, &DebugToolParts::OnClickClose});
  debugToolMainParts->SetWebView(GetUrl(), true);
}

void DebugParts::SetView() {
  // An existing tool is kept, so repeated calls don't stack several.
  if (!debugTool) debugTool = SceneObject::Create("DebugTool", &GetObject())->AddComponent<DebugToolParts>();
}

void DebugParts::OnClickClose() {
  if (debugTool) debugTool->OnClickClose();
}

}  // namespace Varek::View::WebView
