#pragma once
#include <functional>

#include "engine/core/Routine.h"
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
// The same for effects and figures, which can't join later as pictures do: they and the pictures before them hold the
// player for five seconds in all.
Routine InTime(std::vector<TaskHandle> tasks);
// For what is needed: as long as the host sends anything. One that is silent for five seconds has failed; if it was
// silent before, it gets leastSeconds.
Routine WhileHostSpeaks(std::vector<TaskHandle> tasks, double leastSeconds = 1);

enum class NotificationPermission { Permitted, NotChecked, Denied };
RoutineOf<NotificationPermission> AskNotificationPermission();

}  // namespace Varek::Util
