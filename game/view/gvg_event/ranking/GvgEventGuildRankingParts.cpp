/*
 * Shows the league's ranking in a popup, one page at a time. SetData marks the mode in the menu,
 * lets the parts choose between the list and the no-match text, and then has the pager cut the
 * first page. Every page goes through ShowPage, which rebuilds the rows and sets the arrows. The
 * popup does not keep the model, so whoever handles a tap passes it in again.
 */
#include "game/view/gvg_event/ranking/GvgEventGuildRankingParts.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

PREFAB("Popup/GvgEventTop/GvgEventRankingPopUpParts", GvgEventRankingPopUpParts);

using ModeType = GuildGvgEventRankingModel::ModeType;

// --- Rows

void GvgEventGuildRankingListScrollView::Initialize(const Rows& guilds) {
  Clear();
  for (const auto& guild : guilds)
    if (guild) AddListItem(*guild);
  SetNormalizedPosition({0, 1});
}

void GvgEventGuildRankingListScrollView::Clear() { DestroyCopies(guildRankingList); }

void GvgEventGuildRankingListScrollView::AddListItem(const GuildGvgEventRankingGuildModel& guild) {
  const auto row = guildRankingList.emplace_back(AddCopy(guildRankingListPrefab, Content().Get()));
  row->Initialize(guild);
  row->SetGuildRankingListView(guild.IsOwnGuild(), guild.ranking, guild.guildName, guild.guildLevel, guild.memberNum,
                               guild.guildMasterName, guild.guildPoint, guild.winPoint);
}

// --- Pages

void GvgEventGuildRankingParts::Initialize(const GuildGvgEventRankingModel& model) {
  // Only the mode around the own guild can end in the no-match text, namely when the model lacks
  // that guild's id.
  if (model.mode == ModeType::SelfRanking)
    InitializeWhenSelfRanking(model);
  else
    InitializeWhenAllRanking();
}

void GvgEventGuildRankingParts::SetguildRankingListView(bool isMatched) {
  guildNoMatched->GetObject().SetActive(!isMatched);
  gvgEventGuildRankingListScrollView->GetObject().SetActive(isMatched);
}

void GvgEventGuildRankingParts::UpdateListView(const GuildGvgEventRankingModel& model) {
  const auto page = pagerParts->InitPager(GuildDefine::maxRankingListItemPerPage, model.guildRankingGuildModelList,
                                          CommonPagerParts::DisplayType::Page);
  // Returning here leaves the arrows unchanged too.
  if (page.empty()) return Log::Warning("The league's ranking has no guilds");
  ShowPage(page);
}

void GvgEventGuildRankingParts::PrevPage(const GuildGvgEventRankingModel& model) {
  // The pager holds the page number and the model supplies the rows, so the list must be the one
  // that UpdateListView was given.
  ShowPage(pagerParts->OnSetCommonPagerPrevArrowButton(model.guildRankingGuildModelList));
}
void GvgEventGuildRankingParts::NextPage(const GuildGvgEventRankingModel& model) {
  ShowPage(pagerParts->OnSetCommonPagerNextArrowButton(model.guildRankingGuildModelList));
}

void GvgEventGuildRankingParts::ShowPage(const GvgEventGuildRankingListScrollView::Rows& page) {
  gvgEventGuildRankingListScrollView->Initialize(page);
  // Pages count from 1. Of three pages, the first hides the previous arrow and the last the next
  // one; a single page hides both.
  prevArrowButton->GetObject().SetActive(pagerParts->CurrentPage() > 1);
  nextArrowButton->GetObject().SetActive(pagerParts->CurrentPage() < pagerParts->MaxPageNum());
}

// --- The popup

void GvgEventRankingPopUpParts::OnCreate() {
  gvgEventGuildRankingMenuParts->onTap.Add([this](int mode) {
    CurrentScreen::Send<IGvgEventGuildRankingEventHandler>([&](auto& screen) {
      // The menu's index is cast straight to the mode, and Initialize casts it back, so the order
      // of the choices must follow the values of ModeType.
      screen.OnClickGvgEventGuildRankingSwitchViewButton(static_cast<ModeType>(mode), Ref(this));
    });
  });
}

bool GvgEventRankingPopUpParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  Initialize(initial->guildGvgEventRankingModel);
  gvgEventGuildRankingParts->Initialize(initial->guildGvgEventRankingModel);
  gvgEventGuildRankingParts->UpdateListView(initial->guildGvgEventRankingModel);
  return true;
}

void GvgEventRankingPopUpParts::Initialize(const GuildGvgEventRankingModel& model) {
  gvgEventGuildRankingMenuParts->ShowOnly(static_cast<int>(model.mode));
}

}  // namespace Varek::View::GvgEvent
