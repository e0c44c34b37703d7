// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgOutBattleViews.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgOutBattle {

// Turns guild battle records into texts, colours and objects switched on or off. In the lobby,
// GvgOutBattleTopDataPartsView::Init hands one schedule record to a row, and the row's button
// carries the ids of its battle on to the result page. The two popups take a BaseInitialData, look
// for their own InitialData in it, and return false before writing anything if it isn't there. An
// empty name carries meaning throughout: no match, ranks still being counted, or nobody in that
// place.
PREFAB("Popup/GvgOutBattleResult/GvgOutBattleRankPopup", GvgOutBattleRankPopupView);
PREFAB("Popup/GvgOutBattleResult/GvgOutBattleDetailPopup", GvgOutBattleDetailPopupView);

namespace {

std::string Words(const char* japanese) { return LocalizationManager::LocalizeScript(japanese); }

// Writes the position and its colour together, blue for the back and red for the front. Any other
// sequence leaves the text and colour as they were.
void ShowWhere(Text& position, int partySequence) {
  using Data::GvgOutBattle::partySequenceType;
  const auto write = [&](const char* japanese, Color colour) {
    position.SetText(Words(japanese));
    position.SetColor(colour);
  };
  if (partySequence == static_cast<int>(partySequenceType::back)) write("後衛", {0, 98 / 255.0f, 218 / 255.0f, 1});
  if (partySequence == static_cast<int>(partySequenceType::front)) write("前衛", {1, 0, 0, 1});
}

}  // namespace

// --- The lobby

void GvgOutBattleTopDetailPartsView::Init(const GvgScheduleRecord& battle) {
  matchDetailTimeText->SetText(battle.convertedBattleStartTime().ToString("HH:mm") + "〜" +
                               battle.convertedBattleEndTime().ToString("HH:mm"));
  // The name of guild A decides alone whether there is a match. Without one the row shows its time
  // and the two "no match" objects, and the rest isn't filled in.
  const bool hasMatch = !battle.guildDataNameA.empty();
  matchDetailDataParts->SetActive(hasMatch);
  noMatchingObj->SetActive(!hasMatch);
  noMatchObj->SetActive(!hasMatch);
  if (!hasMatch) return;
  // A is the own guild and B the enemy. The three comparisons exclude each other, so one object is
  // on at a time: 120 against 90 turns on resultObj, 90 against 90 resultDrawObj.
  resultObj->SetActive(battle.totalGuildPointA > battle.totalGuildPointB);
  resultLoseObj->SetActive(battle.totalGuildPointA < battle.totalGuildPointB);
  resultDrawObj->SetActive(battle.totalGuildPointA == battle.totalGuildPointB);
  endMatchBadge->SetActive(battle.isEndBattle);
  nextMatchBadge->SetActive(!battle.isEndBattle);
  matchDetailDisableButton->SetActive(!battle.isEndBattle);
  enemyGuildText->SetText(WithoutEffect(battle.guildDataNameB));
  ShowWhere(*playerPositionText, battle.partySequence);
  matchDetailButton->SetSceneName("GvgOutBattleResult");
  // The result page needs both numbers to find the battle, so they travel with the button.
  matchDetailButton->SetData(
      Controller::GvgOutBattle::GvgOutBattleResultInitialData{battle.gvgDataId, battle.battleNum});
}

void GvgOutBattleTopDataPartsView::Init(const Model::GvgOutBattle::GvgOutBattleTopModel& model) {
  // The time comes in Japan time and has to be converted before it is written.
  nextBattleValueText->SetText(ServerTime::GetConvertTimeFromJst(model.nextGvgTime).ToString("HH:mm"));
  // The rows are fixed in the scene, so the loop runs over them and not over the schedule. With
  // two battles the third row is hidden; a fourth battle would not be shown. Init is called only
  // where a record exists, as the index would otherwise run past the schedule.
  for (size_t i = 0; i < detailPartsViews.size(); i++) {
    const bool hasBattle = i < model.gvgSchedule.size();
    detailPartsViews[i]->GetObject().SetActive(hasBattle);
    if (hasBattle) detailPartsViews[i]->Init(model.gvgSchedule[i]);
  }
}

void GvgOutBattleTopDataPartsView::SetRankImage(const std::string& name) {
  // An empty name is logged and the present picture stays.
  if (name.empty()) return Log::Error("画像が存在しない");
  rankImage->SetSprite(SpriteSource::Find("Image/Varek/Gvg/" + name));
}

// --- The result

void GvgOutBattleResultPartsView::Init(const GvgResultRecord& gvgResult) {
  const int own = gvgResult.selfTotalGuildPoint, enemy = gvgResult.enemyTotalGuildPoint;
  // Equal points, 0 to 0 included, fall through both comparisons to a draw.
  SetWinLoseResult(own > enemy ? Win : own < enemy ? Lose : Draw);
  SetMyGuildName(WithoutEffect(gvgResult.selfGuildName));
  SetEnemyGuildName(WithoutEffect(gvgResult.enemyGuildName));
  SetMyGuildYell(own);
  SetEnemyGuildYell(enemy);
}

void GvgOutBattleResultPartsView::SetWinLoseResult(Result result) {
  constexpr float grey = 105 / 255.0f;
  battleResultWinHeader->SetActive(result == Win);
  battleResultLoseHeader->SetActive(result == Lose);
  battleResultDrawHeader->SetActive(result == Draw);
  // The losing side's picture is greyed. A draw leaves both as they are.
  if (result == Win) battleResultEnemyLeader->SetColor({grey, grey, grey, 1});
  if (result == Lose) battleResultMyLeader->SetColor({grey, grey, grey, 1});
}

void GvgOutBattleRankingPartsView::Init(const GvgResultRecord& gvgResult) {
  // No name for the own guild's best means the ranks are still being counted. The texts below are
  // then left alone, under the notice.
  calculatingResultRankParts->SetActive(gvgResult.selfRankUserName.empty());
  if (gvgResult.selfRankUserName.empty()) return;
  const auto grouped = [](int number) { return ToStringExtand::ToStringWithComma(number); };
  myGuildTopRankNameText->SetText(WithoutEffect(gvgResult.selfRankUserName));
  enemyGuildTopRankNameText->SetText(WithoutEffect(gvgResult.enemyRankUserName));
  myGuildTopRankYellText->SetText(grouped(gvgResult.selfRankGuildPoint));
  // The enemy guild may have nobody to name even when the count is done, so its points give way to
  // words.
  enemyGuildTopRankYellText->SetText(gvgResult.enemyRankUserName.empty() ? Words("該当者なし")
                                                                         : grouped(gvgResult.enemyRankGuildPoint));
}

bool GvgOutBattleRankPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  // A title "X" and battle 2 make "X第2試合", with the words around the number localized separately.
  SetBattleEventName(given->gvgTitle + Words("第") + std::to_string(given->battleNum) + Words("試合"));
  SetObtainRingMessage(given->jobExp);
  const auto show = [this](RankType type, const auto& own) { SetPosition(type, own.rank, own.total); };
  show(RankType::GuildPoint, given->selfRank.guildPoint);
  show(RankType::HpRecover, given->selfRank.hpRecover);
  show(RankType::ComboCount, given->selfRank.comboCount);
  return true;
}

// --- The best of both guilds

void GvgOutBattleContributionPartsView::Init(const GvgMvpRankDetail& detail) {
  SetRankValue(detail.rank);
  const auto show = [](Text& nameText, Text& valueText, const std::string& name, int value) {
    // A negative value leaves both texts of that guild as they are; the other guild is still
    // written.
    if (!ExistingValue::Check(value >= 0)) return;
    nameText.SetText(WithoutEffect(name));
    // The name decides and not the value: a named player with 0 shows "0", while an empty name
    // shows the words for nobody.
    valueText.SetText(name.empty() ? Words("該当者なし") : ToStringExtand::ToStringWithComma(value));
  };
  show(*myGuildNameText, *myGuildObtainValueText, detail.nameA, detail.valueA);
  show(*enemyGuildNameText, *enemyGuildObtainValueText, detail.nameB, detail.valueB);
}

bool GvgOutBattleDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  SetTypeRankPage(RankType::GuildPoint);
  SetPlayerNameText(WithoutEffect(given->selfRankUserName));
  // Takes the best of both guilds and the player's own rank for the same type, so a list and the
  // value beside it can't come from different types.
  const auto show = [this](RankType type, const auto& best, const auto& own) {
    SetRankingList(type, best);
    SetMyValue(type, own.rank, own.point);
  };
  show(RankType::GuildPoint, given->gvgMvpRank.guildPoint, given->selfRank.guildPoint);
  show(RankType::HpRecover, given->gvgMvpRank.hpRecover, given->selfRank.hpRecover);
  show(RankType::ComboCount, given->gvgMvpRank.comboCount, given->selfRank.comboCount);
  return true;
}

// Adds the same number of rows however many records came. With three details, rows 4 and 5 get a
// record that holds only its rank, and details after the fifth are dropped.
void GvgOutBattleDetailPopupView::SetRankingList(RankType type, const std::vector<GvgMvpRankDetail>& details) {
  for (int i = 0; i < rankTotal; i++)
    AddRow(type)->Init(i < std::ssize(details) ? details[static_cast<size_t>(i)] : GvgMvpRankDetail{.rank = i + 1});
}

void TotalGuildPointRanking::SetTotalGuildPointRankingView() { SetGvgMatchingEndView(true, Words("集計中です")); }

// Lights one picture for the ones, and one for the tens from 10 on: 12 shows 1 and 2, while 7
// shows no tens at all. Hundreds are cut off, so 105 shows 0 and 5.
void GvgTopHeaderParts::DigitPair::Show(int count) {
  const int tens = count / 10 % 10, ones = count % 10;
  for (int digit = 0; digit < 10; digit++) {
    tensImageList[digit]->SetActive(count >= 10 && digit == tens);
    onesImageList[digit]->SetActive(digit == ones);
  }
}

void GvgTopHeaderParts::SetGvgPointImageView(int win, int lose) {
  // One bad count refuses both, so wins and losses don't get out of step.
  if (!ExistingValue::Check(win >= 0 && lose >= 0)) return;
  gvgWinPointImages->Show(win);
  gvgLosePointImages->Show(lose);
}

void GvgTopHeaderParts::SetGvgRankCountValueText(int up, int down) {
  // Zero is refused here, unlike in the counts of wins and losses. 3 and 2 give "3勝で昇格、2敗で降格".
  if (!ExistingValue::Check(up > 0 && down > 0)) return;
  gvgRankCountValueText->SetText(std::to_string(up) + LocalizationManager::LocalizeScript("勝で昇格、") +
                                 std::to_string(down) + LocalizationManager::LocalizeScript("敗で降格"));
}

void GvgTopHeaderParts::SetNextGvgTimeValueText(DateTime time) { nextGvgTimeValueText->SetText(time.ToString("t")); }

void GvgTopHeaderParts::SetGuildRankImageView(int rank) {
  // Rank 0 is a valid rank; only negative ones are refused.
  if (ExistingValue::Check(rank >= 0)) guildRankImageList->SetGuildRankView(rank);
}

void GvgTopHeaderParts::GvgTopHeaderPartsView() {
  // 12 and 3 show both cases of a DigitPair, with and without tens.
  SetGvgPointImageView(12, 3);
  SetGvgRankCountValueText(3, 2);
  SetNextGvgTimeValueText(ServerTime::Now());
  SetGuildRankImageView(0);
}

}  // namespace Varek::View::GvgOutBattle
