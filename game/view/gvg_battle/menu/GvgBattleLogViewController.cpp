/*
 * Shows the battle log one page at a time, without fetching anything itself. A tab or pager button
 * passes a history type and a page number to the event handler, and the answer comes back through
 * Init, which rebuilds the rows and the pager. The pager buttons read the current type and page
 * from the window, so TabSelected and Init have to keep these up to date. Closing runs in two
 * steps: isOpen falls at once, while the objects are switched off only after the closing
 * animation.
 */
#include "game/view/gvg_battle/menu/GvgBattleLogViewController.h"

#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using EventHandler::GvgBattle::IGvgBattleUiEventHandler;

// --- Its buttons

void GvgBattleLogTabButtonView::Execute(IGvgBattleUiEventHandler& controller) {
  // The cast needs both enums to keep the same order. A tab starts from page 0, since the page
  // reached under another tab means nothing here.
  controller.OnGetBattleHistoryWithType(static_cast<HistoryType>(buttonMode), 0);
}

void GvgBattleLogTabButtonView::SetButtonSelected(bool selected) {
  buttonImageOn->GetObject().SetActive(selected);
  buttonImageOff->GetObject().SetActive(!selected);
}

void GvgBattleLogPagerButtonView::Execute(IGvgBattleUiEventHandler& controller) {
  const auto& log = *gvgBattleLogView;
  const int page = buttonMode == ButtonMode::Prev    ? log.GetPrevPage()
                   : buttonMode == ButtonMode::Next  ? log.GetNextPage()
                   : buttonMode == ButtonMode::First ? log.GetFirstPage()
                                                     : log.GetLastPage();
  // A getter gives -1 when there is no page that way, and the tap then does nothing. On page 0 of
  // 3, Prev and First give -1, Next gives 1 and Last gives 2.
  if (page >= 0) controller.OnGetBattleHistoryWithType(log.GetHistoryType(), page);
}

// --- A row

void GvgBattleLogAllDataArticle::Init(const Data::GvgBattle::GvgBattleHistoryRecord& data) {
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(data.userId);
  playerNameText->SetText(member ? member->name : "");
  timerText->SetText(ServerTime::GetConvertTimeFromJst(data.actTime).ToString("T"));
  logText->SetText(data.readableText);
  // Only the own guild's rows change the sprite; the others keep what the template has. Each row
  // is a fresh copy, so there is nothing to set back.
  if (data.isOwnGuild) playerNamaBaseImage->SetSprite(SpriteSource::Find(baseImageEnemy));
}

// --- The window

// A replay may stand still meanwhile.
void GvgBattleLogViewController::OnCreate() {
  using enum GvgBattleLogPagerButtonView::ButtonMode;
  animator->SetUnscaled(true);
  headerBackgroundImage->SetUnscaled(true);
  // Tabs get their mode from their place in the list, 0 for All up to 4 for Summon, so reordering
  // the wired list changes what each one asks for.
  for (int mode = 0; const auto& tab : sheet->tapButton)
    tab->buttonMode = static_cast<GvgBattleLogTabButtonView::TabButtonMode>(mode++);
  const auto connect = [this](const auto& button, auto mode) {
    button->buttonMode = mode;
    button->gvgBattleLogView = this;
  };
  connect(sheet->firstButton, First);
  connect(sheet->prevButton, Prev);
  connect(sheet->nextButton, Next);
  connect(sheet->lastButton, Last);
  sheet->closeButton->onClick.Add({this, &GvgBattleLogViewController::CloseWindow});
  TabSelected(0);
}

void GvgBattleLogViewController::DispLoading() {
  sheet->loadingTextObj->SetText(LocalizationManager::LocalizeScript("- Data Loading -"));
  sheet->loadingTextObj->GetObject().SetActive(true);
}

void GvgBattleLogViewController::OpenWindow() {
  Reset();
  // Opening an open window only empties the list; the animation does not start again.
  if (std::exchange(isOpen, true)) return;
  // A closing task still waiting would otherwise switch the reopened window off.
  closeWindowAsync.Stop();
  headerBackgroundImage->GetObject().SetActive(true);
  for (Animator* part : {animator.Get(), headerBackgroundImage.Get()}) {
    part->ResetTrigger("Close");
    part->SetTrigger("Open");
  }
}

void GvgBattleLogViewController::CloseWindow() {
  isOpen = false;
  for (Animator* part : {animator.Get(), headerBackgroundImage.Get()}) {
    part->ResetTrigger("Open");
    part->SetTrigger("Close");
  }
  // Closing twice must leave just one task waiting.
  closeWindowAsync.Stop();
  closeWindowAsync = StartTask(SwitchOffWhenClosed());
}

Routine GvgBattleLogViewController::SwitchOffWhenClosed() {
  // The name must match the animator's hidden state, or the wait does not end and both objects
  // stay active.
  co_await Until([this] { return animator->CurrentState().IsName("GvgBattleLogWindowHide"); });
  headerBackgroundImage->GetObject().SetActive(false);
  GetObject().SetActive(false);
}

void GvgBattleLogViewController::TabSelected(int num) {
  nowHistoryType = num;
  for (int tab = 0; const auto& button : sheet->tapButton) button->SetButtonSelected(tab++ == num);
}

void GvgBattleLogViewController::Reset() {
  DestroyCopies(rows);
  sheet->content->StopMovement();
  sheet->content->SetNormalizedPosition({0, 1});
}

void GvgBattleLogViewController::BattleLogListGenerate(const GvgBattleGetBattleHistoryRes& res) {
  nowPageCount = res.historyInfo.currentPage;
  pageMaxCount = res.historyInfo.totalPage;
  Reset();
  sheet->loadingTextObj->GetObject().SetActive(res.history.empty());
  if (res.history.empty()) {
    sheet->loadingTextObj->SetText(LocalizationManager::LocalizeScript("ログがありません"));
    // Page 0 of 1 makes the pager read "1 / 1" with its four buttons hidden.
    nowPageCount = 0;
    pageMaxCount = 1;
  }
  for (const auto& record : res.history) {
    if (record.userId == 0) continue;  // nobody's deed
    rows.push_back(AddCopy(Ref<GvgBattleLogAllDataArticle>(sheet->logDataWindow), sheet->content->Content().Get()));
    rows.back()->Init(record);
  }
  PagerPageCountUpdate(nowPageCount);
}

void GvgBattleLogViewController::PagerPageCountUpdate(int nowPage) {
  constexpr int pageMinCount = 1;
  // Pages count from 0 inside and from 1 on screen: page 2 of 5 reads "3 / 5" with all buttons
  // shown, page 4 reads "5 / 5" without Next and Last.
  const int page = nowPage + pageMinCount;
  const bool hasEarlier = page > pageMinCount, hasLater = page < pageMaxCount;
  sheet->firstButton->GetObject().SetActive(hasEarlier);
  sheet->prevButton->GetObject().SetActive(hasEarlier);
  sheet->nextButton->GetObject().SetActive(hasLater);
  sheet->lastButton->GetObject().SetActive(hasLater);
  sheet->pagerCountText->SetText(std::to_string(page) + " / " + std::to_string(pageMaxCount));
}

}  // namespace Varek::View::GvgBattle
