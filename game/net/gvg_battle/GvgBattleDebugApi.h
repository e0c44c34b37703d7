#pragma once
#include "game/Varek.h"

namespace Varek::Net::Http::GvgBattle {

// For the developers' panel in a guild battle. The player goes on meanwhile, what has changed comes with the pushes,
// and errors come as the screen's popup.
struct GvgBattleDebugApi {
  static void ArtRecordReset();
  static void OwnDeadDamage();             // the player falls
  static void OwnAllDeadDamage();          // the own front row
  static void EnemyAllDeadDamage();        // the enemies' front row
  static void OwnGuildMemberDeadDamage();  // the whole own guild
  static void OwnAllRevive();
  static void SetTinyHp(int isEnemy);
  static void shorteningSiegeTime();
  static void updateSiegeHp();
  static void ownSpEmpty();
  static void ownSpRecover();
  static void ultimateArtDataSet();
  static void ultimateArtDataCountUp(int count, bool isOwn);
  static void enableNotification();  // the guild may be called again
  static void changeAllAi(int isAi);
};

}  // namespace Varek::Net::Http::GvgBattle

namespace Varek {
using Net::Http::GvgBattle::GvgBattleDebugApi;
}
