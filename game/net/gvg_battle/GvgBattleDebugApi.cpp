/*
 * Turns each of the developers' commands into one background call, all through the same Post.
 * Nothing is handed back to the caller, neither a result nor a failure, so a method returns before
 * the effect can be seen.
 */
#include "game/net/gvg_battle/GvgBattleDebugApi.h"

#include "game/net/gvg_battle/GvgBattleDebugCalls.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::Net::Http::GvgBattle {

// The default type is needed because a default argument does not help deduce Req; calls without a
// request thus send the empty record.
template <class Req = GvgBattleDebugResetAllArtReq>
static void Post(const char* operation, const Req& request = {}) {
  // For "own_kill" the path becomes /api/gvg/debug_own_kill.
  AppMsgPackDataApi::Post<GvgBattleDebugResetAllArtRes>(std::string("/api/gvg/debug_") + operation, request, {},
                                                        QuestBattleApi::ShowErrors, {.isBackgroundConnection = true});
}

void GvgBattleDebugApi::ArtRecordReset() { Post("reset_all_art"); }
void GvgBattleDebugApi::OwnDeadDamage() { Post("own_kill"); }
void GvgBattleDebugApi::OwnAllDeadDamage() { Post("own_goal"); }
void GvgBattleDebugApi::EnemyAllDeadDamage() { Post("all_dead_damage"); }
void GvgBattleDebugApi::OwnGuildMemberDeadDamage() { Post("own_guild_member_kill"); }
void GvgBattleDebugApi::OwnAllRevive() { Post("recover_all"); }
void GvgBattleDebugApi::SetTinyHp(int isEnemy) { Post("set_tiny_hp", GvgBattleDebugSetTinyHpReq{isEnemy}); }
void GvgBattleDebugApi::shorteningSiegeTime() { Post("shortening_siege_time"); }
void GvgBattleDebugApi::updateSiegeHp() { Post("update_siege_hp"); }
void GvgBattleDebugApi::ownSpEmpty() { Post("empty_sp"); }
void GvgBattleDebugApi::ownSpRecover() { Post("recover_sp"); }
void GvgBattleDebugApi::ultimateArtDataSet() { Post("ultimate_art_data_set"); }
void GvgBattleDebugApi::ultimateArtDataCountUp(int count, bool isOwn) {
  // Braces fill by position, and the record has isOwn before count, the reverse of this method's
  // parameters.
  Post("ultimate_art_data_count_up", GvgBattleDebugUltimateArtCountUpReq{isOwn, count});
}
void GvgBattleDebugApi::enableNotification() { Post("enable_notification"); }
void GvgBattleDebugApi::changeAllAi(int isAi) { Post("change_all_ai", GvgBattleDebugChangeAiReq{isAi}); }

}  // namespace Varek::Net::Http::GvgBattle
