/*
 * Runs the title menu: it loads the picture that suits the player's progress, fades the support
 * button in and out, and writes the version line and the debug texts. Appearing and disappearing
 * are separate calls, and those that take things away also work when nothing has appeared yet.
 * Region, migration state and player id are read from the stored preferences whenever the version
 * line is written.
 */
#include "game/view/login/LoginMenuMainView.h"

#include <fmt/format.h>

#include "engine/core/scene/DeveloperScenes.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/motion/Tween.h"
#include "engine/ui/AppearsWhole.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppDefine.h"
#include "game/config/AppUrl.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Login {

using Config::ServerType;

namespace {

constexpr int americaText = 51121, asiaText = 50892, serverText = 51126;
constexpr float longStartScale = 1.25f, longPictureScale = 1.05f;
constexpr double supportDelay = 3, supportFadeIn = 2, supportFadeOut = 1;

const char* PictureFor(LoginMenuMainView::MapGroup group, bool cannotPlayGame) {
  using enum LoginMenuMainView::MapGroup;
  switch (group) {
    case Hatred: return "Prefab/Varek/Login/LoginTopParts2";
    case Real: return "Prefab/Varek/Login/LoginTopParts3";
    case Fusion: return "Prefab/Varek/Login/LoginTopParts4";
    case Selection:
      // Selection has a picture of its own only while the game can be played; otherwise it falls
      // through to the first picture, like None and Impulse.
      if (!cannotPlayGame) return "Prefab/Varek/Login/LoginTopParts5";
      [[fallthrough]];
    case None:
    case Impulse: break;
  }
  // Outside the switch, so a group without a case gets this picture too.
  return "Prefab/Varek/Login/LoginTopParts1";
}

std::string WithRegion(const std::string& region) {
  return fmt::format("【{} {}】Version.{}", region, LocalizationManager::Localize(serverText),
                     Device::GetApplication().version);
}

}  // namespace

void LoginMenuMainView::OnStart() {
  // Handed over first, because the script is told just below to show or hide these parts.
  sceneScript->hostSelectorParts = &selectHostButton->GetObject();
  if (Config::AppDefine::IsBeta() || DeveloperScenes::AreOpen())
    sceneScript->ActivateHostSelector();
  else
    sceneScript->InactivateHostSelector();
  // The larger scales below are for the long screen alone.
  if (!Util::ViewUtil::IsIphoneX()) return;
  topStartParts->GetObject().GetTransform().SetScale({longStartScale, longStartScale});
  topPartsContainer->GetTransform().SetScale({longPictureScale, longPictureScale});
}

void LoginMenuMainView::TopPartsAppears(MapGroup questMapGroupType, bool cannnotPlayGame) {
  // The picture is made once. Later calls show the same one again, whatever group they pass.
  if (!topParts) {
    const auto picture = Prefabs::Instantiate(PictureFor(questMapGroupType, cannnotPlayGame), topPartsContainer.Get());
    topParts = picture->GetComponentInChildren<LoginTopPartsView>(true);
    topStartImage = topParts->StartButtonImage();
    picture->AddComponent<AppearsWhole>();
  }
  topParts->GetObject().SetActive(true);
  topStartParts->GetObject().SetActive(true);
  SetVersionText();
}

void LoginMenuMainView::TopStartDisappears() {
  // Null until TopPartsAppears has made the picture.
  if (topStartImage) topStartImage->SetEnabled(false);
}

void LoginMenuMainView::SupportButtonAppears() {
  SceneObject& button = supportButton->GetObject();
  if (!supportButtonCanvasGroup) supportButtonCanvasGroup = button.NeedComponent<CanvasGroup>();
  // Made transparent before it is activated, so it can't flash up ahead of the fade.
  supportButtonCanvasGroup->SetAlpha(0);
  button.SetActive(true);
  // Starts after 3 s and takes 2 s, so the button is fully visible 5 s after the call.
  Tween::Fade(supportButtonCanvasGroup, 1, supportFadeIn).SetDelay(supportDelay).SetEase(Ease::Linear);
}

void LoginMenuMainView::SupportButtonDisappears() {
  if (topParts) topParts->SetActiveTapToStartText(false);
  supportButton->SetInteractable(false);
  // Without a group the button has never been faded in by SupportButtonAppears, so there is
  // nothing to fade out.
  if (!supportButtonCanvasGroup) return;
  // Otherwise two fades would pull the same alpha towards 1 and 0.
  Tween::Kill(supportButtonCanvasGroup);  // it may still be on its way in
  Tween::Fade(supportButtonCanvasGroup, 0, supportFadeOut).SetEase(Ease::Linear);
}

void LoginMenuMainView::SetVersionText() {
  const auto region = static_cast<ServerType>(Preferences::GetInt("AccessServerType"));
  // The default of 1 sends a device with no stored status down the migration path as well.
  if (Preferences::GetInt("Server#Migration#Status", 1) == 1) return SetServerMigrationVersionText(region);
  if (region != ServerType::US && region != ServerType::ASIA) return versionText->SetText(WithRegion("UNKNOWN"));
  versionText->SetText(WithRegion(LocalizationManager::Localize(region == ServerType::US ? americaText : asiaText)));
}

void LoginMenuMainView::SetServerMigrationVersionText(ServerType type) {
  const std::string& version = Device::GetApplication().version;
  // Here every type but US reads as Asia, whereas SetVersionText marks types it doesn't know as
  // UNKNOWN.
  if (type != ServerType::US)
    versionText->SetText(WithRegion(LocalizationManager::Localize(asiaText)));
  else if (Preferences::GetText("Server#Migration#Id").empty())
    versionText->SetText(fmt::format("【G】Version.{}", version));
  else
    versionText->SetText(fmt::format("Version.{}\nPlayerId:{}", version, Preferences::GetInt("PlayerId", -1)));
}

// Returns the view itself, as the three setters below do, so the debug texts can be set in one
// chain.
LoginMenuMainView& LoginMenuMainView::SetupHostText() {
  hostText->SetText("Host:" + Config::AppUrl::GetGameServerDomain());
  return *this;
}
LoginMenuMainView& LoginMenuMainView::SetupUidText() {
  // An id of 0 counts as none and leaves the label bare.
  uidText->SetText(BriscUserInfo::userId ? fmt::format("Uid: {}", BriscUserInfo::userId) : "Uid: ");
  return *this;
}
LoginMenuMainView& LoginMenuMainView::SetupUuidText() {
  uuidText->SetText("Uuid:" + Preferences::GetText("debug_uuid"));
  return *this;
}
LoginMenuMainView& LoginMenuMainView::SetLogText(const std::string& text) {
  logText->SetText(text);
  return *this;
}

}  // namespace Varek::View::Login
