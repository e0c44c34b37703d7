#pragma once
#include "engine/ui/Text.h"
#include "game/net/gve_out_battle/GveRecords.h"
#include "game/view/quest_out_battle/QuestBossViews.h"

namespace Varek::Model::QuestOutBattle {
class QuestStageMstModel;
}

namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::GetSummonTopRes;

// How the guild does, above its bosses and above the choice of one.
class GveSummonStatusView : public Component {
 public:
  void SetStatus(const GetSummonTopRes& summonTop);

 private:
  WIRED(Text, totalScore);
  WIRED(Text, highScore);
  WIRED(Text, guildRanking);
  WIRED(Text, guildItemNum);
  WIRED(Text, boostInfo);
};

// The boss of a stage, with what is known of it. One that the masters lack leaves the button as it is.
void ShowBossOf(const Model::QuestOutBattle::QuestStageMstModel& stage, QuestBossDetailPopupButton& button);

}  // namespace Varek::View::GveOutBattle
