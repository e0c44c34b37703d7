#pragma once
#include "engine/ui/Text.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/gvg_battle/GvgBattlePopupData.h"

namespace Varek::View::GvgBattle {

// A member of a running battle in a list: the job, whose taps are the row's affair, with the member's marks.
class GvgBattleMemberRow : public Component {
 protected:
  using Member = Model::GvgBattle::GvgBattleGuildMemberModel;

  // The master's guild, or none. A member whom the battle lacks leaves its place empty.
  void ShowMember(const Member& member, int masterUserId, bool isPlayedByServer, const SpecialEffects& effects);

 private:
  WIRED(JobParts, characterParts);
  WIRED(Image, leaderMark);
  WIRED(Image, personaMark);  // the member appears as another character
  WIRED(Image, cpuMark);

 protected:
  WIRED(Text, memberName);
  WIRED(Text, rankText);

  void ShowRank(int level);
};

}  // namespace Varek::View::GvgBattle
