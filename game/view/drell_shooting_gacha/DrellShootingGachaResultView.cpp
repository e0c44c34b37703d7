/*
 * Shows the gained prizes in tabs, with one tab and one content page for each kind in the
 * response. Init creates both in the same loop, so resultTabViews and contentViews share their
 * indexes, and ResetAfterEchange relies on that. OnTabClick picks the current page and derives the
 * lit tab and the background from it.
 */
#include "game/view/drell_shooting_gacha/DrellShootingGachaResultView.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::DrellShootingGacha {

using Define = DrellShootingGachaDefine;
using Kind = DrellShootingGachaExecGainObjectTypeDataRecord;

void DrellShootingGachaResultTabButton::Init(const Kind& record) {
  resultTabId = record.typeId;
  tabText->SetText(record.typeName);
  SetNoticeBadge(!record.isEmpty);
}

// --- A kind of prizes

// The title has the count, so the picture has none.
static std::vector<PrizeLine> LinesOf(const Kind& kind) {
  std::vector<PrizeLine> lines;
  // The flag decides, whatever the list holds.
  if (kind.isEmpty) return lines;
  for (const auto& prize : kind.gainObjectContentList) {
    const std::string name = ObjectModel::GetObjectName(prize.objectType, prize.objectId);
    lines.push_back({.objectType = prize.objectType,
                     .objectId = prize.objectId,
                     .num = 1,
                     .name = Define::GetResultItemText(prize.resultTypeName, name, prize.num),
                     .isSpecial = prize.isLimitedRateObject});
  }
  return lines;
}

void DrellShootingGachaResultContentView::Init(const Kind& record) {
  // IsChangeable() reads this active state back; there is no separate flag for it.
  exchangeParts->GetObject().SetActive(record.isChangeable);
  exchangeParts->exchangeText->SetText(Define::GetResultExchangeText(record.typeName));
  // TypeId() reads the id from this button, so it has to be set even for a kind whose exchange
  // parts are hidden.
  exchangeParts->exchangeButton->typeId = record.typeId;
  exchangeParts->exchangeButton->SetInteractable(!record.isEmpty);
  pages->SetEmptyText(record.isChangeable ? Define::ResultNoItemText : Define::ResultSpecialNoItemText);
  pages->Show(LinesOf(record));
}

// Brings the page to the state that Init gives an empty kind, without needing a new response.
void DrellShootingGachaResultContentView::ResetAfterEchange() {
  exchangeParts->exchangeButton->SetInteractable(false);
  pages->Show({});
}

// --- The box

void DrellShootingGachaResultView::Init(const GetDrellShootingGachaExecRes& res) {
  titleText->SetText(Define::ResultTitle());
  headerDescriptionText->SetText(res.headerText);
  // Just one of these two buttons is visible, depending on isAutoExchange.
  allReceiveButton->GetObject().SetActive(!res.isAutoExchange);
  specialButton->GetObject().SetActive(res.isAutoExchange);
  for (const auto& kind : res.gainObjectList) {
    resultTabViews.push_back(AddCopy(Ref(tabButton), tabManagerView.Get()));
    resultTabViews.back()->Init(kind);
    contentViews.push_back(AddCopy(Ref(contentView), scrollViewParent.Get()));
    contentViews.back()->Init(kind);
  }
  // Comes last, because the tabs and pages must exist before one can be chosen.
  OnTabClick(res.firstViewTypeId);
}

void DrellShootingGachaResultView::OnTabClick(int tabId) {
  // Without pages currentContentView stays null, and CurrentPages() may not be called, as it
  // dereferences it.
  if (contentViews.empty()) return;
  const auto chosen = std::ranges::find_if(contentViews, [=](const auto& view) { return view->TypeId() == tabId; });
  currentContentView = chosen != contentViews.end() ? *chosen : contentViews.front();
  for (const auto& view : contentViews) view->GetObject().SetActive(view == currentContentView);
  // Compares with the id of the page that was found and not with tabId, so an unknown id still
  // lights the first tab.
  for (const auto& tab : resultTabViews) tab->SetResultTabView(tab->ResultTabId() == currentContentView->TypeId());
  isChangeableBackgroundImage->SetActive(currentContentView->IsChangeable());
  isNotChangeableBackgroundImage->SetActive(!currentContentView->IsChangeable());
}

void DrellShootingGachaResultView::ResetAfterEchange(int tabId) {
  for (size_t kind = 0; kind < contentViews.size(); kind++)
    if (contentViews[kind]->TypeId() == tabId) {
      contentViews[kind]->ResetAfterEchange();
      // The tab at the same index belongs to this page; its badge goes because no prizes are left
      // there.
      resultTabViews[kind]->SetNoticeBadge(false);
    }
}

}  // namespace Varek::View::DrellShootingGacha
