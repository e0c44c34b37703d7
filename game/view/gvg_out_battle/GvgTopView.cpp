/*
 * Shows the lobby: the guild's rank or a note that counting goes on, the next battle's time and
 * the schedule. SetData stores the model and SetUI draws from it, rebuilding the rows on every
 * call.
 */
#include "game/view/gvg_out_battle/GvgTopView.h"

#include "game/global/ContentsBlocker.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgOutBattle {

void GvgTopView::SetData(Ptr<UserModel> user, const Model::GvgOutBattle::GvgOutBattleTopModel& model) {
  userModel = std::move(user);
  gvgOutBattleTopModel = model;
  gvgRewardMstListButton->SetGuildRank(model.rank);
}

void GvgTopView::SetUI() {
  const bool isCounted = gvgOutBattleTopModel.isCalculateFinished;
  isCalculateFinishedParts->GetObject().SetActive(isCounted);
  gvgTopCountAggregateTextImage->SetActive(!isCounted);
  // Filled only once counting has finished; until then the part is hidden and the image shows
  // instead.
  if (isCounted) isCalculateFinishedParts->Show(gvgOutBattleTopModel);
  nextGvgTimeValueText->SetText(ServerTime::GetConvertTimeFromJst(gvgOutBattleTopModel.nextGvgTime).ToString("HH:mm"));
  ShowSchedule();
  gvgResultSelectButton->GetObject().SetActive(ContentsBlocker::Instance().IsContentAvailable("GvgResultRepair"));
}

void GvgTopView::GvgRankParts::Show(const Model::GvgOutBattle::GvgOutBattleTopModel& top) {
  winCountValueText->SetText(std::to_string(top.winCount));
  loseCountValueText->SetText(std::to_string(top.loseCount));
  upGradeDownGradeTermsText->SetText(top.gvgRankSubMsg);
  guildRankImageList->SetGuildRankView(top.rank);
}

void GvgTopView::ShowSchedule() {
  const auto& top = gvgOutBattleTopModel;
  Common::DestroyCopies(gvgScheduleList);
  for (const auto& battle : top.gvgSchedule) {
    // Gods are matched to a battle by gvgDataId. A battle without an entry passes null, which
    // disables the row's button.
    const auto gods = std::ranges::find(top.gvgUltimateArtInfoList, battle.gvgDataId, &GvgUltimateArtInfo::gvgDataId);
    const auto row =
        gvgScheduleList.emplace_back(Common::AddCopy(gvgScheduleListPrefab, gvgScheduleListContent->Content().Get()));
    // The next time goes on unconverted, unlike the text in SetUI, because the row compares it
    // with its own unconverted start.
    row->SetData(battle, gods == top.gvgUltimateArtInfoList.end() ? nullptr : &*gods, top.nextGvgTime,
                 static_cast<int>(gvgScheduleList.size()));
    row->SetUI();
  }
}

}  // namespace Varek::View::GvgOutBattle
