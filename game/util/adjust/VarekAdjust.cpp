/*
 * Reports what a player reaches to Adjust, and purchases to Firebase as well. Events with steps
 * look their number up in a table of milestones and send the token found there, while the others
 * send a single token. Nothing here remembers what was sent, so a step reported twice is sent
 * twice.
 */
#include "game/util/adjust/VarekAdjust.h"

#include <algorithm>
#include <span>

#include "engine/core/Callback.h"
#include "framework/adjust/KorvoAdjust.h"
#include "framework/analytics/KorvoFirebaseAnalytics.h"
#include "framework/config/Deployment.h"

namespace Varek::Util {
namespace {

// A number that an event is tied to, and the token it is sent with.
struct Milestone {
  int key;
  const char* token;
};

// Days, the most first.
constexpr Milestone onLoginEventTokens[] = {{7, "y2nv8s"}, {5, "q7hz4t"}, {3, "x5wr2m"}};
// SendReached takes the first key that isn't above the days, so the keys must fall: with 1 in
// front, five days would send the event of one.
constexpr Milestone onJoinGvgEventTokens[] = {{5, "w7nd2x"}, {3, "r5mh9z"}, {1, "k8vy4q"}};

// From here on the keys are matched exactly, so their order doesn't matter.
constexpr Milestone onQuestClearEventTokens[] = {{50, "zt6wb3"}, {610, "m9xq5r"}, {3545, "d4zk7w"}};
constexpr Milestone onLevelupEventTokens[] = {{50, "b9qs6y"}, {100, "h3kd8v"}, {150, "p6zm2n"}};
constexpr Milestone onSSWeaponGetEventToken[] = {{5, "s8mx3z"}, {10, "g2wy9q"}, {15, "z7rn5d"}};
constexpr Milestone onTotalPowerUpEventTokens[] = {{50'000, "v3xk8m"},  {80'000, "k6qz2y"},  {100'000, "t9wb4x"},
                                                   {130'000, "n5ym8q"}, {150'000, "r2zv6w"}, {200'000, "j8xt3k"},
                                                   {250'000, "q5wz9b"}};
constexpr const char* onTutorialResultEventToken = "u6rk3d";
constexpr const char* onExecGachaEventToken = "w4tq7k";
constexpr const char* onOrderPurchaseEventToken = "m2ky7x";
constexpr const char* onFirstGuildTopEventToken = "q4mw7t";

// Six days pass over 7 and send the event of 5, and two days of logins send nothing. Beyond the
// top key, each call sends the top event again.
void SendReached(std::span<const Milestone> milestones, int days) {
  const auto found = std::ranges::find_if(milestones, [=](const Milestone& each) { return each.key <= days; });
  if (found != milestones.end()) KorvoAdjust::TrackEvent(found->token);
}

// Only the number itself counts: level 100 sends its event, 99 and 101 send none.
void SendExact(std::span<const Milestone> milestones, int key) {
  const auto found = std::ranges::find(milestones, key, &Milestone::key);
  if (found != milestones.end()) KorvoAdjust::TrackEvent(found->token);
}

}  // namespace

// This token comes from the current deployment, unlike the constants above.
void VarekAdjust::OnFirstBoot() { KorvoAdjust::TrackEvent(Deployment::Current().firstBootEventToken); }
void VarekAdjust::OnLogin(int consecutiveDays) { SendReached(onLoginEventTokens, consecutiveDays); }
void VarekAdjust::OnJoinGvg(int consecutiveDays) { SendReached(onJoinGvgEventTokens, consecutiveDays); }
void VarekAdjust::OnQuestFirstClear(int stageMstId) { SendExact(onQuestClearEventTokens, stageMstId); }
void VarekAdjust::OnLevelup(int newLevel) { SendExact(onLevelupEventTokens, newLevel); }
void VarekAdjust::OnSSWeaponGet(int num) { SendExact(onSSWeaponGetEventToken, num); }
void VarekAdjust::OnTotalPowerUp(int power) { SendExact(onTotalPowerUpEventTokens, power); }
void VarekAdjust::OnTutorialResult() { KorvoAdjust::TrackEvent(onTutorialResultEventToken); }
void VarekAdjust::OnFirstGuildTop() { KorvoAdjust::TrackEvent(onFirstGuildTopEventToken); }
void VarekAdjust::OnExecGacha() { KorvoAdjust::TrackEvent(onExecGachaEventToken); }

void VarekAdjust::OnOrderPurchase(double price, const std::string& currencyCode) {
  // Goes first, so the revenue is handed over before the analytics event is tried.
  KorvoAdjust::TrackEvent(onOrderPurchaseEventToken, KorvoAdjust::Revenue{price, currencyCode});
  // Here the token serves as the event's name, and the currency code names the parameter that
  // holds the price.
  FirebaseAnalyticsLogEvent(onOrderPurchaseEventToken, currencyCode, price);
}

void VarekAdjust::FirebaseAnalyticsLogEvent(const std::string& name, const std::string& parameterName,
                                            double parameterValue) {
  Protect("an analytics event",
          [&] { KorvoFirebaseAnalytics::Instance().LogEventWithParameters(name, {{parameterName, parameterValue}}); });
}

}  // namespace Varek::Util
