#pragma once
#include <functional>

#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

// For tasks that wait for what tells its end by callbacks. These may come at once, or after the task has gone.
namespace Varek::Util {

using OnEnd = std::function<void()>;

//   co_await Finishes([&](OnEnd onEnd) { OnHidePopup(popup, onEnd); });
Routine Finishes(std::function<void(OnEnd)> start);
//   if (co_await Succeeds(CoinApi::GetCoinFromGameLib)) …
RoutineOf<bool> Succeeds(std::function<void(OnEnd onSuccess, OnEnd onFailure)> start);

// For what adorns a screen: it goes on after so many seconds at the latest, and the tasks end in their own time.
Routine AtMost(double seconds, std::vector<TaskHandle> tasks);
// The picture, or none after five seconds: the screen then opens without it.
RoutineOf<SpritePtr> InTime(RoutineOf<SpritePtr> load);

enum class NotificationPermission { Permitted, NotChecked, Denied };
RoutineOf<NotificationPermission> AskNotificationPermission();

}  // namespace Varek::Util
