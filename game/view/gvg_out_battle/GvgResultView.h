/*
 * Declares the result screen and the small parts it is made of. Each nested part has a Show that
 * takes plain values, so the knowledge of the model stays in GvgResultView, which passes them on
 * from its stored copy. SetData must come before SetUI, or the screen is drawn from an empty or
 * earlier result.
 */
#pragma once
#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/view/gvg_out_battle/GvgMatchParts.h"

namespace Varek::View::GvgOutBattle {

// How a battle has ended.
class GvgResultView : public Component {
 public:
  // Touches just gvgUserResultButton; SetUI sees to the availability of the replay parts.
  void SetContentBlockData();
  // The battle number isn't stored: it goes straight to the history button, together with the
  // model's gvgDataId.
  void SetData(const GvgOutBattleResultModel& model, int battleNum);
  void SetUI();

 private:
  // Both guilds side by side.
  class GuildScore : public Component {
   public:
    void Show(const std::string& name, int points, int combo, int siegeWins);

   private:
    WIRED(Text, guildNameValueText);
    WIRED(Text, totalGuildPointValueText);
    WIRED(Text, guildComboValueText);
    WIRED(Text, siegeWinCountValueText);
  };
  // Who has gained a guild the most; nobody without a name.
  class BestMember : public Component {
   public:
    // For an empty name the points are set but hidden.
    void Show(const std::string& name, int points);

   private:
    WIRED(Text, userNameValueText);
    WIRED(Text, guildPointValueText);
    WIRED(Text, noRankText);
  };

  // Watching the battle again, and keeping it for that.
  class GvgReplayParts : public Component {
   public:
    // One of the two buttons shows at a time: release for a favourite, add for any other battle.
    // The replay button isn't touched.
    void Show(bool isFavorite) {
      gvgFavoriteReplayReleaseButton->GetObject().SetActive(isFavorite);
      gvgFavoriteReplayButton->GetObject().SetActive(!isFavorite);
    }

   private:
    WIRED(GvgReplayButton, gvgReplayButton);
    WIRED(GvgFavoriteReplayButton, gvgFavoriteReplayButton);
    WIRED(GvgUnsetFavoriteReplayButton, gvgFavoriteReplayReleaseButton);
  };

  void ShowBestMembers();
  void ShowGains();

  WIRED(Text, gvgResultTitleValueText);
  WIRED(GvgOutcomeView, outcome);
  WIRED(GuildScore, selfGuild);
  WIRED(GuildScore, enemyGuild);
  WIRED(Text, gvgScheduleTimeValueText);
  WIRED(GvgPositionView, position);
  WIRED(GvgOpponentView, opponent);
  WIRED(SceneObject, totalGuildPointParts);
  WIRED(BestMember, selfUserRankParts);
  WIRED(BestMember, enemyUserRankParts);
  WIRED(Text, aggregatingText);  // in place of the three above
  WIRED(Text, spRecoveryGvgRewardValueText);
  WIRED(Text, jobExpText);
  WIRED(GvgRankingListButton, gvgRankingListButton);
  WIRED(GvgHistoryButton, gvgHistoryButton);
  WIRED(GvgRewardDataListButton, gvgRewardDataListButton);
  WIRED(GvgUserResultButton, gvgUserResultButton);
  WIRED(GvgUltimateArtButton, gvgUltimateArtButton);
  WIRED(GvgReplayParts, replayParts);

  // A copy, so the caller's model may change or go away between SetData and SetUI.
  GvgOutBattleResultModel gvgOutBattleResultModel;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgResultView;
}
