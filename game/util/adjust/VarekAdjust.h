#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::Util {

// The milestones that the attribution service counts. Screens tell VarekAdjustHelper what has happened.
struct VarekAdjust {
  static void OnFirstBoot();

  // The highest threshold that these days have reached.
  static void OnLogin(int consecutiveDays);
  static void OnJoinGvg(int consecutiveDays);

  // Only the very value of a milestone counts.
  static void OnQuestFirstClear(int stageMstId);
  static void OnLevelup(int newLevel);
  static void OnSSWeaponGet(int num);
  static void OnTotalPowerUp(int power);

  static void OnTutorialResult();
  static void OnFirstGuildTop();  // of the player's own guild
  static void OnExecGacha();
  static void OnOrderPurchase(double price, const std::string& currencyCode);
  static void FirebaseAnalyticsLogEvent(const std::string& name, const std::string& parameterName,
                                        double parameterValue);
};

}  // namespace Varek::Util

namespace Varek {
using Util::VarekAdjust;
}  // namespace Varek
