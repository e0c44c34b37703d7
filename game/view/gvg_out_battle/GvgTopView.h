/*
 * Declares the lobby component that puts the next battle's time, the guild's rank and record, its
 * banners and the day's battles on one screen. SetData takes the user and the lobby's model, SetUI
 * writes them to the widgets, and SetBannerView passes banners on separately. The wired members
 * are widgets of the prefab, while userModel and gvgOutBattleTopModel are the state that the
 * methods share.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/guild/GuildBannerParts.h"
#include "game/view/guild/GuildRankType.h"
#include "game/view/gvg_out_battle/GvgScheduleList.h"

namespace Varek::View::GvgOutBattle {

// The lobby of guild battles: the guild's rank, when it fights next, its banners, and the battles of the day.
class GvgTopView : public Component {
 public:
  void SetData(Ptr<UserModel> user, const Model::GvgOutBattle::GvgOutBattleTopModel& model);
  void SetUI();
  // Reads userId through userModel, so the user has to be set before banners are handed over. The
  // banners themselves are not kept here but go straight to the banner widget.
  void SetBannerView(const std::vector<BannerDataModel>& banners) {
    guildGvgBannerParts->SetBannerView(banners, userModel->userId);
  }

 private:
  class GvgRankParts : public Component {
   public:
    void Show(const Model::GvgOutBattle::GvgOutBattleTopModel& top);

   private:
    WIRED(Text, winCountValueText);
    WIRED(Text, loseCountValueText);
    WIRED(Text, upGradeDownGradeTermsText);
    WIRED(Guild::GuildRankType, guildRankImageList);
  };

  void ShowSchedule();

  WIRED(GvgRankParts, isCalculateFinishedParts);
  WIRED(SceneObject, gvgTopCountAggregateTextImage);  // in their place while the last battle is being counted
  WIRED(Text, nextGvgTimeValueText);
  WIRED(GvgRewardMstListButton, gvgRewardMstListButton);
  WIRED(GvgHowToPlayGvgButton, gvgHowToPlayGvgButton);
  WIRED(GvgResultSelectButton, gvgResultSelectButton);
  WIRED(Guild::GuildGvgBannerParts, guildGvgBannerParts);
  WIRED(ScrollView, gvgScheduleListContent);
  WIRED_TEMPLATE(GvgScheduleList, gvgScheduleListPrefab);

  Ptr<UserModel> userModel;
  Model::GvgOutBattle::GvgOutBattleTopModel gvgOutBattleTopModel;
  std::vector<Ref<GvgScheduleList>> gvgScheduleList;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgTopView;
}
