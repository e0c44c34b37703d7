#pragma once
#include "game/net/gvg_tournament/GvgTournamentRecords.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/gvg_event/reward/GvgEventRewardBlocks.h"

namespace Varek::View::GvgTournament {

using GvgEvent::GvgEventRewardBlocks;
using Net::Http::GvgTournament::GvgTournamentReward;

// What a guild gets for taking part at all.
class GvgTournamentRewardList : public Component {
 public:
  void SetRewardInfo(const std::string& title, const std::string& rewardInfo, const SpritePtr& banner);

 private:
  WIRED(Text, titleText);
  WIRED(Image, banner);
  WIRED(Text, rewardInfoText);
};

// What the tournament gives, by division: for each class that a guild has reached, the best one first. Ultimate32 also
// has rewards for everybody in it.
class GvgTournamentRewardView : public Component {
 public:
  void SetData(std::vector<GvgTournamentReward> rewards) { rankRewardList = std::move(rewards); }
  void SetDivisionType(GvgTournamentDivisionType value) { DivisionType = value; }
  void SetUi();  // shows that division
  void SetRewardType(GvgTournamentRewardType value);
  Routine SetParticipationScrollView();

  WIRED(ChoiceRow, divisionMenu);    // by GvgTournamentDivisionType
  WIRED(ChoiceRow, rewardTypeMenu);  // by GvgTournamentRewardType

 private:
  void SetScrollView();

  WIRED(Text, gvgTournamentWarningText);
  WIRED(GvgEventRewardBlocks, rankScroll);
  struct ParticipationScroll : ScrollView {
    WIRED_TEMPLATE(GvgTournamentRewardList, blockPrefab);
  };
  WIRED(ParticipationScroll, participationScroll);

  std::vector<GvgTournamentReward> rankRewardList;
  GvgTournamentDivisionType DivisionType = GvgTournamentDivisionType::Ultimate32;
  GvgTournamentRewardType ultimate32RewardType = GvgTournamentRewardType::Rank;
};

}  // namespace Varek::View::GvgTournament
