/*
 * Shows how a battle ended: scores, opponent, best members, gains and the buttons that lead on
 * from there. SetData keeps a copy of the model and prepares the buttons that need ids or gods;
 * SetUI then draws everything else from that copy. SetContentBlockData stands apart from both and
 * reads just the ContentsBlocker. Figures that are still being counted have texts of their own
 * instead of numbers.
 */
#include "game/view/gvg_out_battle/GvgResultView.h"

#include "common/util/DateUtil.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/Mapped.h"
#include "game/util/PlayerText.h"
#include "game/view/gvg_result/GvgResultRewardListPopUpParts.h"

namespace Varek::View::GvgOutBattle {

namespace {

constexpr TextKey resultWord{20648}, countingText{930108};

std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

}  // namespace

void GvgResultView::GuildScore::Show(const std::string& name, int points, int combo, int siegeWins) {
  guildNameValueText->SetText(WithoutEffect(name));
  totalGuildPointValueText->SetText(Grouped(points));
  guildComboValueText->SetText(Grouped(combo));
  siegeWinCountValueText->SetText(Grouped(siegeWins));
}

void GvgResultView::BestMember::Show(const std::string& name, int points) {
  userNameValueText->SetText(WithoutEffect(name));
  guildPointValueText->SetText(Grouped(points));
  // The namespace has to be written out, because inside this class a plain Show means the member
  // with a name and points. An empty name swaps both texts for noRankText.
  GvgOutBattle::Show(*userNameValueText, !name.empty());
  GvgOutBattle::Show(*guildPointValueText, !name.empty());
  GvgOutBattle::Show(*noRankText, name.empty());
}

void GvgResultView::SetContentBlockData() {
  Show(*gvgUserResultButton, ContentsBlocker::Instance().IsContentAvailable("GvgResultRepair"));
}

void GvgResultView::SetData(const GvgOutBattleResultModel& model, int battleNum) {
  gvgOutBattleResultModel = model;
  gvgHistoryButton->SetGvgDataId(model.gvgResult.gvgDataId, battleNum);
  // Without gods the button can't be pressed, and it is given no info.
  gvgUltimateArtButton->SetInteractable(model.gvgUltimateArtInfo.has_value());
  if (model.gvgUltimateArtInfo) gvgUltimateArtButton->SetGvgUltimateArtInfo(*model.gvgUltimateArtInfo);
}

void GvgResultView::SetUI() {
  const auto& model = gvgOutBattleResultModel;
  const auto& result = model.gvgResult;
  const std::string dateFormat = LuskoCommon::DateUtil::GetFullDateFormat(LocalizationManager::Language());
  gvgResultTitleValueText->SetText(model.BattleStartTime().ToString(dateFormat) + "  " + resultWord());
  outcome->Show(result.selfTotalGuildPoint, result.enemyTotalGuildPoint);
  selfGuild->Show(result.selfGuildName, result.selfTotalGuildPoint, result.selfComboCount, result.selfSiegeWinCount);
  enemyGuild->Show(result.enemyGuildName, result.enemyTotalGuildPoint, result.enemyComboCount,
                   result.enemySiegeWinCount);
  gvgScheduleTimeValueText->SetText(GvgTimeSlot(model.BattleStartTime(), model.BattleEndTime()));
  position->Show(result.partySequence);
  opponent->Show(result.enemyGuildDataId, result.enemyGuildName, result.enemyGuildCountryCode);
  ShowBestMembers();
  ShowGains();
  replayParts->Show(model.replayData.isAlreadyFavorite);
  // Availability hides the replay buttons as a whole; which of the favourite buttons shows inside
  // was settled by the line before.
  Show(*replayParts, ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord));
}

void GvgResultView::ShowBestMembers() {
  const auto& rankings = gvgOutBattleResultModel.gvgMvpRank;
  // No rankings at all means the counting is still going on, so aggregatingText shows instead of
  // the best members.
  totalGuildPointParts->SetActive(!rankings.empty());
  Show(*selfUserRankParts, !rankings.empty());
  Show(*enemyUserRankParts, !rankings.empty());
  Show(*aggregatingText, rankings.empty());
  // The model may carry rankings of several types; the one by guild points is wanted here.
  const auto ranking = std::ranges::find(rankings, static_cast<int>(GvgMvpRankingType::guildPoint),
                                         &Data::GvgOutBattle::GvgMvpRankVarekRecord::type);
  // Stays at its defaults if there is no such ranking, or nobody in it has rank 1. An empty name
  // then makes BestMember show that there is no one.
  Data::GvgOutBattle::GvgMvpRankDetail best;
  if (ranking != rankings.end())
    best = FirstWith(ranking->gvgMvpRankDetailList, &Data::GvgOutBattle::GvgMvpRankDetail::rank, 1).value_or(best);
  selfUserRankParts->Show(best.nameA, best.valueA);
  enemyUserRankParts->Show(best.nameB, best.valueB);
}

void GvgResultView::ShowGains() {
  const auto& sp = gvgOutBattleResultModel.useSpReward;
  // Both a missing reward and one of zero hide the text.
  const bool hasSp = sp && sp->num > 0;
  Show(*spRecoveryGvgRewardValueText, hasSp);
  if (hasSp) spRecoveryGvgRewardValueText->SetText(GvgResult::SpRewardText(*sp));
  const int exp = gvgOutBattleResultModel.GetSelfRankUseSp();
  // Zero is a real figure and shows as "0". Of the negative values, noFigure gives "-" and the
  // others give the counting text.
  jobExpText->SetText(exp >= 0 ? Grouped(exp) : exp == GvgOutBattleResultModel::noFigure ? "-" : countingText());
}

}  // namespace Varek::View::GvgOutBattle
