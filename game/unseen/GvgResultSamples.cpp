// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgResultSamples.h"

#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgResult {

// Fills the parts and popups of a battle's result with fixed samples, with no record behind them.
// Most do it in OnStart through the same setters that a caller could use; the header and the list
// entry wait for a call. The popups build their rows by copying, and a copied ranking row fills
// itself when it starts in turn. GvgLogSortPopupParts differs in that it also reacts to taps,
// which come back through its own setters. Setters that check their values leave the texts
// unchanged when they refuse.
PREFAB("Popup/GvgResult/GvgResultRankPopup", GvgResultRankPopupView);
PREFAB("Popup/GvgResult/GvgResultDetailPopup", GvgResultDetailPopupView);
PREFAB("Popup/GvgResult/GvgBattleLogPopup", GvgBattleLogPopupView);
PREFAB("Popup/GvgResult/GvgLogSortPopup", GvgLogSortPopupParts);

namespace {

constexpr const char* sampleGuild = "Lantern Guild";
// The largest number of six digits, so the samples show how a wide value fits.
constexpr int sampleYell = 999'999;
const DateTime sampleStart(2008, 4, 10, 6, 30, 0), sampleEnd(2008, 4, 10, 7, 30, 0);

std::string Words(const char* japanese) { return LocalizationManager::LocalizeScript(japanese); }

}  // namespace

// --- The header

void GvgResultHeaderParts::ShowSample(int type, int selfPoints, int enemyPoints) {
  // Only the type chooses the outcome shown. The points aren't compared, so a caller has to pass
  // points that agree with it.
  SetGvgResultTypeView(type);
  SetGvgScheduleTimeValueText(1, sampleEnd);
  SetGvgResultView(Words("味方ギルド名"), Words("敵ギルド名"), selfPoints, enemyPoints);
}

void GvgResultHeaderParts::SetGvgResultTypeView(int type) {
  // Hidden first, so that a type outside 0 to 2 leaves no earlier outcome standing.
  outcome->Hide();
  // Show takes "won" and "lost" as two flags. Type 2 sets neither, which stands for a draw.
  if (type >= 0 && type <= 2) outcome->Show(type == 0, type == 1);
}

void GvgResultHeaderParts::SetGvgScheduleTimeValueText(int count, DateTime start) {
  // The day comes first, then the number of the battle: a count of 1 gives "第1試合 結果" after it.
  gvgResultTitleValueText->SetText(start.ToString("yyyy/MM/dd") + Words("第") + std::to_string(count) +
                                   Words("試合 結果"));
}

void GvgResultHeaderParts::SetGvgResultView(const std::string& selfName, const std::string& enemyName, int selfPoints,
                                            int enemyPoints) {
  // All four values must hold or nothing is written, so names and points of different battles
  // don't mix. Zero points pass, an empty name doesn't.
  if (!ExistingValue::Check(!selfName.empty() && !enemyName.empty() && selfPoints >= 0 && enemyPoints >= 0)) return;
  selfGuildNameValueText->SetText(selfName);
  enemyGuildNameValueText->SetText(enemyName);
  selfTotalGuildPointValueText->SetText(std::to_string(selfPoints));
  enemyTotalGuildPointValueText->SetText(std::to_string(enemyPoints));
}

// --- A battle in a list

void GvgResultList::GvgResultListView() {
  SetGvgScheduleTimeValueText(1, sampleStart, sampleEnd);
  SetGvgSchedulePositionIconView(true);
  SetGvgEnemyGuildNameValueText(Words("敵ギルド名表示"));
}

void GvgResultList::SetGvgScheduleTimeValueText(int count, DateTime start, DateTime end) {
  // A count of 1 gives "第1試合", followed by the start, "〜" and the end.
  gvgScheduleTimeValueText->SetText(Words("第") + std::to_string(count) + Words("試合") + start.ToString("t") + "〜" +
                                    end.ToString("t"));
}

void GvgResultList::SetGvgSchedulePositionIconView(bool isFrontPosition) {
  using Data::GvgOutBattle::partySequenceType;
  // Show takes the position as a number, the same one the records carry in partySequence.
  position->Show(static_cast<int>(isFrontPosition ? partySequenceType::front : partySequenceType::back));
}

// --- The result

void GvgResultPartsView::SetWinLoseResult(bool isWon) {
  // There are only two outcomes here: false means lost, and a draw can't be shown.
  battleResultWinHeader->SetActive(isWon);
  battleResultLoseHeader->SetActive(!isWon);
}

void GvgResultPartsView::OnStart() {
  SetBattleEventName(Words("バトルフェスティバル　第2試合"));
  SetWinLoseResult(true);
  SetMyGuildName(sampleGuild);
  SetEnemyGuildName(sampleGuild);
  SetMyGuildYell(sampleYell);
  SetEnemyGuildYell(sampleYell);
}

// The notice and the ranks take turns: true shows the notice that counting goes on, false the
// ranks.
void GvgResultRankingPartsView::SetWinLoseResult(bool isCalculating) {
  calculatingResultRankParts->SetActive(isCalculating);
  resultRankParts->SetActive(!isCalculating);
}

void GvgResultRankingPartsView::OnStart() {
  // Leaves the ranks in view, since the samples written next belong to them.
  SetWinLoseResult(false);
  SetMyGuildTopRankName(sampleGuild);
  SetEnemyGuildTopRankName(sampleGuild);
  SetMyGuildTopRankYell(sampleYell);
  SetEnemyGuildTopRankYell(sampleYell);
}

void GvgResultRankPopupView::OnStart() {
  SetBattleEventName(Words("バトルフェスティバル第2試合"));
  SetObtainRingMessage(9999);
  // Four types, with BuffTotal among them. Each gets the same sample, rank 10 of 19.
  for (const auto type : {RankType::GuildPoint, RankType::HpRecover, RankType::BuffTotal, RankType::ComboCount})
    SetPosition(type, 10, 19);
}

// --- The rankings

void TopRankingPartsView::SetMyGuildData(const std::string& name, int value) {
  // A value below 1 or an empty name leaves both texts as they were, so a name never stands beside
  // the value of another player.
  if (!ExistingValue::Check(!name.empty() && value >= 1)) return;
  ExistingValue::Write(*myGuildNameText, name);
  ExistingValue::Write(*myGuildObtainValueText, value, 1);
}

void TopRankingPartsView::SetEnemyGuildData(const std::string& name, int value) {
  if (!ExistingValue::Check(!name.empty() && value >= 1)) return;
  ExistingValue::Write(*enemyGuildNameText, name);
  ExistingValue::Write(*enemyGuildObtainValueText, value, 1);
}

// Runs for a copied row too, which is how the rows of GvgResultDetailPopupView get their content.
// They all show rank 1.
void TopRankingPartsView::OnStart() {
  SetRankValue(1);
  SetMyGuildData(sampleGuild, sampleYell);
  SetEnemyGuildData(sampleGuild, sampleYell);
}

// Only adds the rows and writes nothing in them. A call adds count rows, and 0 or less adds none.
void GvgResultDetailPopupView::SetRankingList(RankType type, int count) {
  for (int i = 0; i < count; i++) AddRow(type);
}

void GvgResultDetailPopupView::OnStart() {
  constexpr int rows = 5;
  // Opens on recovery, though the lists of all four types are filled below.
  SetTypeRankPage(RankType::HpRecover);
  SetPlayerNameText(Words("味方"));
  for (const auto type : {RankType::GuildPoint, RankType::HpRecover, RankType::BuffTotal, RankType::ComboCount}) {
    SetRankingList(type, rows);
    SetMyValue(type, 1, sampleYell);
  }
}

// --- The log

void GvgBattleLogPopupView::SetPagerValueText(int current, int total) {
  // Pages count from 1. A 0 on either side leaves the text as it was; 1 and 999 give "1/999".
  if (ExistingValue::Check(current >= 1 && total >= 1))
    pagerValueText->SetText(std::to_string(current) + "/" + std::to_string(total));
}

void GvgBattleLogPopupView::OnStart() {
  constexpr int rows = 5;
  SetRefineSortText(Words("味方"));
  // The copies go into the content of the scroll view and are also kept in battleLogList. Their
  // text stays that of the template.
  for (int i = 0; i < rows; i++)
    battleLogList.push_back(Common::AddCopy(battleLogParts, setBattleLogInstance->Content().Get()));
  SetPagerValueText(1, 999);
}

// Ties the taps to the setters. A row of choices hands over the index tapped, so a tap and a call
// from code take the same path.
void GvgLogSortPopupParts::OnCreate() {
  typeButtons->onTap.Add([this](int type) { OnSetTypeButton(type); });
  orderButtons->onTap.Add([this](int order) { OnSetOrderTypeButton(order); });
  resetButton->onClick.Add([this] { OnSetAllResetButton(); });
}

// Starts with index 1 in both rows, so that a choice is marked before the first tap.
void GvgLogSortPopupParts::OnStart() {
  OnSetTypeButton(1);
  OnSetOrderTypeButton(1);
}

void GvgLogSortPopupParts::OnSetOrderTypeButton(int order) {
  // Whatever is above 1 counts as 1: an order of 5 marks the second choice. A negative one changes
  // nothing.
  if (ExistingValue::Check(order >= 0)) orderButtons->ShowOnly(std::min(order, 1));
}

// Goes back to index 0 in both rows, not to the 1 that OnStart sets.
void GvgLogSortPopupParts::OnSetAllResetButton() {
  OnSetTypeButton(0);
  OnSetOrderTypeButton(0);
}

}  // namespace Varek::View::GvgResult
