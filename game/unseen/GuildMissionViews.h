// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/mission/MissionScrollView.h"

// The missions that the members of a guild share, as a list of their own.
namespace Varek::View::Mission {

using Model::Mission::GuildMissionDataModel;

// Tells who has just come to a guild from when on its missions bring something.
class GuildMissionItemHeaderView : public Component {
 public:
  void SetUI(MissionTabType tab, DateTime resetTime);

 private:
  WIRED(Text, missionDateText);
};

// Whom a guild's missions are shown to.
struct GuildMissionReader {
  bool isJoinGuild{};
  int guildLevel{};
};

// A mission, for which the guild may not be ready.
class GuildMissionItemView : public RewardListView {
 public:
  void SetUI(const GuildMissionMstModel& guildMissionMstModel, const MissionProgress& progress,
             const GuildMissionReader& reader);
  void SetUI(const GuildMissionMstModel& guildMissionMstModel, const GuildMissionDataModel* guildMissionDataModel,
             bool isJoinGuild, int guildLevel);
  const Model::Mission::GuildMissionMstModel& GuildMissionMst() const { return guildMissionMstModel; }
  // A caution about the reward takes a line of its own.
  float HeightFor(const GuildMissionMstModel& mission) const;

  void TellDetail(IMissionTopEventHandler& screen) override;

 private:
  void ShowLock(const GuildMissionReader& reader);

  WIRED(Text, missionRewardCautionText);
  WIRED(Image, notOpenMissionBg);
  WIRED(Text, notOpenMissionText);
  AUTHORED(float, preferredHeightNormal, 160);
  AUTHORED(float, preferredHeightCaution, 170);
  GuildMissionMstModel guildMissionMstModel;
};

class GuildMissionScrollView : public MissionScrollView {
 public:
  static constexpr MissionTabType missionTabTypeValue = MissionTabType::MissionGuild;

  void Init() override;
  // Who has joined this week reads when the missions begin anew. False when there is none.
  bool Organize(const GuildMissionReader& reader, bool isNowWeekJoin, DateTime resetTime);

 private:
  WIRED(Text, missionTitleText);
  WIRED_TEMPLATE(GuildMissionItemView, guildMissionItemView);
  WIRED_TEMPLATE(GuildMissionItemHeaderView, guildMissionItemHeaderView);
};

}  // namespace Varek::View::Mission
