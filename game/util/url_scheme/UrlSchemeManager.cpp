/*
 * Takes links from the device, reads them and passes them to the dispatchers, which hold them
 * until a screen may open. A link is picked up at Init, at Enable or on the return from a pause.
 * After a return it is followed from here once the masks are gone; in the other two cases the
 * caller has to use Dispatch. Before Enable nothing is dispatched, though a link may already be
 * held.
 */
#include "game/util/url_scheme/UrlSchemeManager.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/StartLink.h"
#include "engine/ui/Input.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Util::UrlScheme {
namespace {

struct Link {
  std::string host, query;
  LinkQuery values;
};

std::optional<Link> ReadLink(std::string_view address) {
  // The fragment goes first, so that it can't end up in the last value.
  address = address.substr(0, address.find('#'));
  const size_t schemeEnd = address.find("://");
  if (schemeEnd == 0 || schemeEnd == address.npos) return std::nullopt;
  address.remove_prefix(schemeEnd + 3);
  const size_t mark = address.find('?');
  const std::string query(mark == address.npos ? "" : address.substr(mark + 1));
  const auto values = UrlSchemeManager::ConvertQueryToDict(query);
  if (!values) return std::nullopt;
  return Link{ToLower(address.substr(0, address.find_first_of(":/?"))), query, *values};
}

}  // namespace

void UrlSchemeManager::OnCreate() {
  SceneSingleton::OnCreate();
  RegisterDispatcher(std::make_unique<TransitionSceneSchemeDispatcher>());
  Input::OnEvent().Add({this, &UrlSchemeManager::OnInput});
}

void UrlSchemeManager::Init() {
  UrlSchemeManager& self = Instance();
  self.enabled = false;
  // A routine that still waits from before the title must not open a screen after it.
  self.waiting.Stop();
  if (StartLink::IsSet()) self.SetUrlForAndroid();
}

void UrlSchemeManager::Enable() {
  enabled = true;
  // Asked first, because SetUrlForAndroid without a link would drop the one that Init took.
  if (StartLink::IsSet()) SetUrlForAndroid();  // it has come while the title was there
}

void UrlSchemeManager::RegisterDispatcher(std::unique_ptr<SchemeDispatcher> dispatcher) {
  dispatchers.push_back(std::move(dispatcher));
}

bool UrlSchemeManager::CanDispatch(UrlSchemeType urlSchemeType) const {
  return enabled && std::ranges::any_of(dispatchers, [=](const auto& dispatcher) {
           return dispatcher->UrlSchemeType() == urlSchemeType && dispatcher->CanDispatch();
         });
}

void UrlSchemeManager::Dispatch(UrlSchemeType urlSchemeType) {
  if (!enabled) return;
  for (const auto& dispatcher : dispatchers)
    if (dispatcher->UrlSchemeType() == urlSchemeType && dispatcher->CanDispatch()) dispatcher->Dispatch();
}

void UrlSchemeManager::SetUrlForAndroid() {
  const auto address = StartLink::Take();
  const auto link = address ? ReadLink(*address) : std::nullopt;
  // A link that can't be read leaves the held one in place, while no link at all disables the
  // dispatchers below.
  if (address && !link) return Log::Warning("exception: a link can't be read");
  if (link) Log::Debug("A link to {}: {}", link->host, link->query);
  for (const auto& dispatcher : dispatchers) {
    if (link)
      dispatcher->SetUrl(link->host, link->values);
    else
      dispatcher->Disable();
  }
}

std::optional<LinkQuery> UrlSchemeManager::ConvertQueryToDict(std::string_view query) {
  LinkQuery values;
  for (const std::string& part : Split(query, "&")) {
    const auto pieces = Split(part, "=");
    // A part without an equals sign is skipped, a=b=c keeps b, and gid=1&gid=2 gives none.
    if (pieces.size() > 1 && !values.emplace(pieces[0], pieces[1]).second) return std::nullopt;
  }
  return values;
}

void UrlSchemeManager::OnInput(const InputEvent& event) {
  const auto* pause = std::get_if<PauseEvent>(&event);
  if (!pause || pause->paused || !enabled) return;
  SetUrlForAndroid();
  if (CanDispatch(UrlSchemeType::TransitionScene) && !waiting.IsRunning()) waiting = StartTask(DispatchWhenFree());
}

// A move raises its mask a frame after it was asked for, and one call follows another without a gap to speak of.
Routine UrlSchemeManager::DispatchWhenFree() {
  // A masked frame sets the count back: free, free, masked, free leaves it at 1, so two more free
  // frames are needed.
  constexpr int calmFrames = 3;
  int calm = 0;
  co_await Until([&] {
    calm = IEventMask::Instance()->CheckIsMask() ? 0 : calm + 1;
    return calm == calmFrames;
  });
  // Dispatch asks enabled and CanDispatch again, as both may have changed during the wait.
  Dispatch(UrlSchemeType::TransitionScene);
}

}  // namespace Varek::Util::UrlScheme
