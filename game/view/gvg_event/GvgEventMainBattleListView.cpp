/*
 * Shows a page of finals as rows of two guilds. The view passes the server's answer to the scroll
 * view, which stores the records and then fills its rows from them. A row gives both sides their
 * guild, and then either the masters or the points, depending on whether the finals are over. Rows
 * are reused from page to page, so a side has to reset whatever an earlier record may have left on
 * it.
 */
#include "game/view/gvg_event/GvgEventMainBattleListView.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

static std::string Number(int64_t value) { return ToStringExtand::ToStringWithComma(value); }

// --- A match

void GvgEventBattleListParts::SetView(bool isMainBattleFinished, const GvgEventBattleListRecord& record) {
  guildA->SetView(record.guildDataIdA, record.guildNameA, record.rankingA, record.guildDataCountryCodeA);
  guildB->SetView(record.guildDataIdB, record.guildNameB, record.rankingB, record.guildDataCountryCodeB);
  if (isMainBattleFinished) {
    // The two totals are crossed over, as a side judges its result by its own points against the
    // other's.
    guildA->ShowResult(record.totalGuildPointA, record.totalGuildPointB);
    guildB->ShowResult(record.totalGuildPointB, record.totalGuildPointA);
  } else {
    guildA->ShowMaster(record.guildMasterNameA);
    guildB->ShowMaster(record.guildMasterNameB);
  }
}

void GvgEventBattleListParts::GvgEventBattleSide::SetView(int guildDataId, const std::string& name, int place,
                                                          int countryCode) {
  // The check for a positive id keeps a side without a guild from being framed when the player's
  // own id is 0 as well.
  ownGuildFrame->SetActive(guildDataId > 0 &&
                           guildDataId == GuildModelRepository::GetOwn()->GuildDataModel().guildDataId);
  guildNameButton->SetData(guildDataId);
  guildName->SetText(name.empty() ? "-" : WithoutEffect(name));
  // Places count from 1; anything lower means there is none to show.
  ranking->SetText(place < 1 ? "-" : Number(place));
  SetGuildFlag(countryCode);
}

void GvgEventBattleListParts::GvgEventBattleSide::SetGuildFlag(int countryCode) {
  // Hidden until the new flag has arrived, or a reused row would show the last guild's flag
  // meanwhile. If the load yields nothing, it stays hidden.
  guildFlagImage->GetObject().SetActive(false);
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(countryCode), [this](const SpritePtr& flag) {
    if (flag) guildFlagImage->SetSprite(flag);
    guildFlagImage->GetObject().SetActive(flag != nullptr);
  });
}

// Master and points exclude each other, so both are switched together.
void GvgEventBattleListParts::GvgEventBattleSide::ShowBefore(bool isBefore) {
  guildMasterName->GetObject().SetActive(isBefore);
  totalPoint->GetObject().SetActive(!isBefore);
}

void GvgEventBattleListParts::GvgEventBattleSide::ShowMaster(const std::string& name) {
  ShowBefore(true);
  guildMasterName->SetText(WithoutEffect(name));
  // Both marks are cleared because the row may have shown a finished match before.
  winImage->SetActive(false);
  loseImage->SetActive(false);
}

// Equal points are a defeat for both.
void GvgEventBattleListParts::GvgEventBattleSide::ShowResult(int64_t points, int64_t opponentPoints) {
  ShowBefore(false);
  totalPoint->SetText(Number(points));
  // With 1,200 points against 900, this side gets the win mark and the other, called with the
  // numbers swapped, the defeat.
  winImage->SetActive(points > opponentPoints);
  loseImage->SetActive(points <= opponentPoints);
}

// --- The list

void GvgEventMainBattleListScrollView::SetData(bool isFinished, std::vector<GvgEventBattleListRecord> list) {
  // Stores the data without touching the rows; SetScrollView has to follow.
  isMainBattleFinished = isFinished;
  gvgEventBattleList = std::move(list);
}

void GvgEventMainBattleListScrollView::SetScrollView() {
  while (rows.size() < gvgEventBattleList.size()) rows.push_back(AddCopy(battlePrefab, Content().Get()));
  // Rows are added but not removed. After a page of ten, a page of four refills the first four and
  // hides the other six for later use.
  for (size_t i = 0; i < rows.size(); i++) {
    rows[i]->GetObject().SetActive(i < gvgEventBattleList.size());
    if (i < gvgEventBattleList.size()) rows[i]->SetView(isMainBattleFinished, gvgEventBattleList[i]);
  }
}

void GvgEventMainBattleListView::SetGvgEventBattleListView(bool isMainBattleFinished,
                                                           const GetMainBattleGuildListRes& res) {
  // The records are copied, so the answer needn't outlive this call.
  gvgEventMainBattleListScrollView->SetData(isMainBattleFinished, res.gvgMainBattleGuildList);
  gvgEventMainBattleListScrollView->SetScrollView();
  // An empty page hides the rows and shows this text instead; the pager is set up either way.
  noBattleText->GetObject().SetActive(res.gvgMainBattleGuildList.empty());
  Pager->InitPager(res.pageNo, res.maxPageNo, CommonPagerParts::DisplayType::Page);
  Pager->ViewPager(res.pageNo);
}

// --- A battle by itself

}  // namespace Varek::View::GvgEvent
