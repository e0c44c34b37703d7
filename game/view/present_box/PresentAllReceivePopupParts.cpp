/*
 * Turns one receipt into a column of lines in the popup's scroll view. SetData leads: it adds the
 * sale, then what was received with its warnings and notes, then the job books, and at last sets
 * the buttons and the height. Every line is made by Add, so the order of the calls is the order on
 * the screen. Whether the column is still empty decides on the separator and on the message that
 * nothing came. expandFreeAvailable is read first, because titles, warnings and buttons all depend
 * on it.
 */
#include "game/view/present_box/PresentAllReceivePopupParts.h"

#include <algorithm>

#include "engine/ui/layout/Layout.h"
#include "game/config/present/PresentConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::PresentBox {

PREFAB("Popup/PresentBox/PresentAllReceivePopupParts", PresentAllReceivePopupParts);

namespace {

using Net::Http::PresentBox::ReceiveList;
using Texts = PresentConfig;

constexpr TextKey soldTitle{916312}, soldTotal{916313}, usedTitle{916314}, usedTotal{916315};

// By whether the receipt was for several presents.
using Warning = TextKey[2];
constexpr Warning cardLimit{Texts::oneLimitfailureMessageStr, Texts::limitfailureMessageStr},
    cardLimitFree{Texts::oneLimitfailureMessageStrFree, Texts::limitfailureMessageStrFree},
    itemLimit{Texts::oneItemLimitfailureMessageStr, Texts::itemLimitfailureMessageStr},
    period{Texts::onePeriodfailureMessageStr, Texts::periodfailureMessageStr};

// By what became crystals: 1 for jobs, plus 2 for arcana, plus 4 for awakening items.
constexpr TextKey exchangeNotes[] = {{},
                                     Texts::ExchangeCharacterExchangeMessageStr,
                                     Texts::ExchangeLimitBreakMessageStr,
                                     Texts::ExchangeCharacterExchangeLimitBreakMessageStr,
                                     Texts::ExchangeJobAwakeningMessageStr,
                                     Texts::ExchangeCharacterExchangeJobAwakeningMessageStr,
                                     Texts::ExchangeLimitBreakExchangeJobAwakeningMessageStr,
                                     Texts::ExchangeCharacterExchangeLimitBreakExchangeJobAwakeningMessageStr};

// Each object once, in the place where it came first.
std::vector<ReceiveList> Summed(const std::vector<ReceiveList>& entries) {
  std::vector<ReceiveList> sums;
  for (const ReceiveList& entry : entries) {
    // Type and id must both match, so equal ids of different types stay apart. Entries of one type
    // with id 5 ×2, id 7 ×1 and id 5 ×3 become id 5 ×5 and id 7 ×1.
    const auto same = std::ranges::find_if(
        sums, [&](const auto& sum) { return sum.objectType == entry.objectType && sum.objectId == entry.objectId; });
    if (same == sums.end()) {
      sums.push_back(entry);
    } else {
      same->num += entry.num;
    }
  }
  return sums;
}

}  // namespace

void PresentBoxList::SetUI(const std::string& presentNameValueString, int presentCountValueNum) {
  presentNameValueText->SetText(presentNameValueString);
  presentCountValueText->SetText("×" + ToStringExtand::ToStringWithComma(presentCountValueNum));
}

void PresentBoxList::SetTotal(const std::string& caption, int total) {
  presentNameValueText->SetText(caption);
  // The caption takes the colour of the number, which sets a total apart from the lines made by
  // SetUI.
  presentNameValueText->SetColor(presentCountValueText->Color());
  presentCountValueText->SetText(ToStringExtand::ToStringWithComma(total));
}

void ExpandQuestionPopupView::AskToExpand(bool asks, bool isStorage) {
  // OK and the pair of cancel and expand exclude each other, so the popup shows one way to answer
  // at a time.
  okButton->GetObject().SetActive(!asks);
  transitionCancelButton->GetObject().SetActive(asks);
  transitionOkButton->GetObject().SetActive(asks);
  transitionOkButton->SetExpandType(isStorage ? TransitionExpandType::ExpandStorage : TransitionExpandType::Expand);
}

bool PresentAllReceivePopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type is refused before any line has been added.
  if (!initial) return false;
  const ReceivePresentRes& receipt = initial->receivePresentRes;
  const auto isEmpty = [this] { return scrollView->Content()->Children().empty(); };
  expandFreeAvailable = ContentsBlocker::Instance().IsContentAvailable("ExpandFree");
  AddSale(receipt);
  // These are the conditions under which AddReceived adds at least one line, so the separator
  // stands only between a sale and something below it. A new kind of line there needs its
  // condition here too.
  if (!isEmpty() && (receipt.gainCount > 0 || receipt.isCardReceivedFailure || receipt.isItemReceivedFailure ||
                     receipt.isTruncateDateOverData))
    Add(presentBoxSeparator);
  AddReceived(*initial);
  AddJobBooks(receipt);
  // Has to come after all the adding steps, since it judges by the column itself.
  if (isEmpty()) AddWarning(Texts::nothingReceivedMessageStr());
  AskToExpand(receipt.isCardReceivedFailure && !expandFreeAvailable, initial->isSendCardStorageFlag);
  // Measures the finished column, so lines added later would not count towards the height.
  FitToLines();
  return true;
}

void PresentAllReceivePopupParts::AddSale(const ReceivePresentRes& receipt) {
  if (!receipt.sellList.empty()) {
    AddPart(soldTitle(), receipt.sellList);
    if (receipt.sumSellCardPrice > 0) Add(presentBoxListPrefab)->SetTotal(soldTotal(), receipt.sumSellCardPrice);
  }
  // Stands outside the block above, so the warning shows even if nothing was sold.
  if (receipt.isMoneyReceivedFailure) AddWarning(Texts::moneyReceivedFailureMessageStr());
}

void PresentAllReceivePopupParts::AddReceived(const InitialData& data) {
  const ReceivePresentRes& receipt = data.receivePresentRes;
  // The title that asks about more slots needs the buttons that answer it.
  const bool asks = receipt.isCardReceivedFailure && !expandFreeAvailable;
  const TextKey stored = asks ? Texts::presentStrageTitleStr : Texts::presentStrageTitleStrFree;
  if (receipt.gainCount > 0)
    AddPart(data.isSendCardStorageFlag ? stored() : Texts::presentReceiveTitleStr(), receipt.gainList);
  AddWarnings(data);
  // The note belongs to received presents, so it is left out when the gain is zero, whereas the
  // warnings above appear regardless.
  if (receipt.gainCount > 0) AddExchangeNote(receipt);
}

void PresentAllReceivePopupParts::AddWarnings(const InitialData& data) {
  const ReceivePresentRes& receipt = data.receivePresentRes;
  // The bool is the index: false takes the text for one present, true the one for several.
  const auto warn = [&](const Warning& warning) { AddWarning(warning[data.allReceive]()); };
  if (receipt.isCardReceivedFailure) {
    warn(expandFreeAvailable ? cardLimitFree : cardLimit);
  } else if (receipt.isItemReceivedFailure) {
    warn(itemLimit);
  }
  if (receipt.isTruncateDateOverData) warn(period);
}

void PresentAllReceivePopupParts::AddExchangeNote(const ReceivePresentRes& receipt) {
  // Each kind adds its own bit, so every mix has one entry in exchangeNotes. Jobs and awakening
  // items give 1 + 4 = 5, the text that names both. 0 has no text and is skipped, and the order of
  // the table must match these weights.
  const int exchanged = (receipt.exchangeCharacterFreeCoin != 0) + 2 * (receipt.exchangeLimitBreakItemFreeCoin != 0) +
                        4 * (receipt.exchangeJobAwakeningItemFreeCoin != 0);
  if (exchanged != 0) AddWarning(exchangeNotes[exchanged]());
  // Not part of the table, so this note can follow the one above or stand alone.
  if (receipt.exchangeBattleCharacterMultipleFreeCoin != 0)
    AddWarning(Texts::ExchangeBattleCharacterMultipleMessageStr());
}

void PresentAllReceivePopupParts::AddJobBooks(const ReceivePresentRes& receipt) {
  // A failure replaces the whole part: neither the books nor their total are listed.
  if (receipt.isExpItemUseFailure) return AddWarning(Texts::jobBookFailureMessageStr());
  if (receipt.useJobExpItemList.empty()) return;
  AddPart(usedTitle(), receipt.useJobExpItemList);
  Add(presentBoxListPrefab)->SetTotal(usedTotal(), receipt.sumJobExp);
}

void PresentAllReceivePopupParts::AddPart(const std::string& title, const Entries& entries) {
  Add(partTitleText)->SetText(title);
  for (const ReceiveList& sum : Summed(entries))
    Add(presentBoxListPrefab)->SetUI(ObjectModel::GetObjectName(sum.objectType, sum.objectId), sum.num);
}

void PresentAllReceivePopupParts::AddWarning(const std::string& message) {
  Add(warningPresentBoxPopupMessageViewPrefab)->SetUI(message);
}

// The kind of line follows from the template passed in, and the copy is returned for the caller to
// fill.
template <class Line>
Ref<Line> PresentAllReceivePopupParts::Add(const WiredTemplate<Line>& original) {
  const auto line = Instantiate<Line>(original, scrollView->Content().Get());
  line->GetObject().SetActive(true);
  return line;
}

void PresentAllReceivePopupParts::FitToLines() {
  Transform& frame = GetObject().GetTransform();
  const Vector2 window = scrollView->GetObject().GetTransform().Size();
  // Counts what the lines want beyond the visible window. With 900 wanted and 600 visible, 300 are
  // missing: a frame of 700 grows to 1000, while one of 900 stops at a maxHeight of 1100 and
  // leaves the rest to scrolling. If the lines fit, the size stays.
  const float missing = Layout::HeightWish(*scrollView->Content(), window.x).preferred - window.y;
  if (missing > 0) frame.SetSize({frame.Size().x, std::min(frame.Size().y + missing, maxHeight.Get())});
}

}  // namespace Varek::View::PresentBox
