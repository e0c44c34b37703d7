#pragma once
#include "game/view/gvg_out_battle/GvgMatchParts.h"

namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::GvgScheduleRecord;
using Data::GvgOutBattle::GvgUltimateArtInfo;

// A battle of the guild, in the lobby or among its past ones: when it is, against whom, and how it ended.
class GvgScheduleList : public Component {
 public:
  // Without gods nobody can be called in it. The next battle's time is Japan's, as the row's own are.
  void SetData(const GvgScheduleRecord& record, const GvgUltimateArtInfo* gods, DateTime nextTime, int number);
  void SetUI();
  bool IsBlindEnemyGuild() const { return gvgScheduleRecord.enemyInfo; }

 private:
  // All but the time, which shows while the opponent isn't known, too.
  class GvgScheduleParts : public Component {
   public:
    void Show(const GvgScheduleRecord& record, const GvgUltimateArtInfo* gods);

   private:
    WIRED(GvgPositionView, position);
    WIRED(GvgOpponentView, opponent);
    WIRED(GvgOutcomeView, outcome);
    WIRED(Text, enemyTotalPowerText);
    WIRED(Text, selfTotalPowerText);
    WIRED(GvgUltimateArtButton, gvgUltimateArtButton);
    WIRED(GvgResultDetailButton, gvgResultDetailButton);
  };

  WIRED(Text, matchCountText);
  WIRED(SceneObject, endIcon);
  WIRED(SceneObject, nextIcon);
  WIRED(SceneObject, normalIcon);
  WIRED(Text, gvgScheduleTimeValueText);
  WIRED(Text, gvgScheduleMatchingText);
  WIRED(GvgScheduleParts, gvgScheduleParts);

  GvgScheduleRecord gvgScheduleRecord;
  std::optional<GvgUltimateArtInfo> gvgUltimateArtInfo;
  DateTime nextBattleTime;
  int matchCount{};
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgScheduleList;
}
