#pragma once
#include "engine/device/InputEvents.h"
#include "framework/common/SceneSingleton.h"
#include "game/util/url_scheme/SchemeDispatcher.h"

namespace Varek::Util::UrlScheme {

// Follows the link by which the game was started or called back. That of a start takes the home screen's place:
//
//   auto& links = UrlSchemeManager::Instance();
//   if (links.CanDispatch(UrlSchemeType::TransitionScene)) return links.Dispatch(UrlSchemeType::TransitionScene);
//
// One that comes later is followed by itself, as soon as no move and no mask is in its way.
class UrlSchemeManager : public Korvo::SceneSingleton<UrlSchemeManager> {
 public:
  // With each title: links wait from then on, until the login calls Enable.
  static void Init();
  void Enable();
  void RegisterDispatcher(std::unique_ptr<SchemeDispatcher> dispatcher);

  bool CanDispatch(UrlSchemeType urlSchemeType) const;
  void Dispatch(UrlSchemeType urlSchemeType);

  // Takes the device's link; without one the link that waits is dropped.
  void SetUrlForAndroid();
  // Escapes stay as they are. None when a key comes twice.
  static std::optional<LinkQuery> ConvertQueryToDict(std::string_view query);

 protected:
  void OnCreate() override;

 private:
  void OnInput(const InputEvent& event);
  Routine DispatchWhenFree();

  bool enabled = false;
  std::vector<std::unique_ptr<SchemeDispatcher>> dispatchers;
  TaskHandle waiting;
};

}  // namespace Varek::Util::UrlScheme

namespace Varek {
using Util::UrlScheme::UrlSchemeManager;
using Util::UrlScheme::UrlSchemeType;
}  // namespace Varek
