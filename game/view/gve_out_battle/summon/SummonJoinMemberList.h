#pragma once
#include "engine/ui/control/ListView.h"
#include "game/net/gve_out_battle/GveRecords.h"
#include "game/view/deck/job/JobParts.h"

// Who fights a raid's boss, or has fought it.
namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::JoinUser;

// One player. A tap on the row is one on the portrait.
class SummonJoinMemberList : public Component, public IPointerClick {
 public:
  void OnPointerClick(const Pointer& pointer) override { characterParts->OnPointerClick(pointer); }
  void SetData(JoinUser value) { joinUser = std::move(value); }
  void SetUi();

 private:
  WIRED(JobParts, characterParts);
  WIRED(Text, userName);
  WIRED(Text, userRank);
  WIRED(Text, totalPowerValueText);
  WIRED(Text, loginValueText);
  JoinUser joinUser;
};

// All of them, in their order. Empty places are no players.
//
//   members->Show(history.memberList);
class SummonJoinMembers : public Component {
 public:
  static std::vector<JoinUser> PlayersIn(const std::vector<JoinUser>& places);
  void Show(const std::vector<JoinUser>& places);

 private:
  WIRED(ListView, memberScroll);
  WIRED_TEMPLATE(SummonJoinMemberList, summonJoinMemberListPrefab);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::SummonJoinMemberList;
using View::GveOutBattle::SummonJoinMembers;
}  // namespace Varek
