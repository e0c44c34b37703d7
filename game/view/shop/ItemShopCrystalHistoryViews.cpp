/*
 * Turns the payment library's transactions into rows of text and feeds them to a scrolling list.
 * SetTransactionHistory measures every row on the template before the list gets its source,
 * because the list's questions are answered from those heights. The row's static helpers make the
 * texts, two of them according to the game's language.
 */
#include "game/view/shop/ItemShopCrystalHistoryViews.h"

#include <algorithm>

#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Shop {

// Who plays in Japanese is told Japan's time.
std::string ItemShopCrystalHistoryPartView::DateText(const std::string& date) {
  // A date that can't be parsed leaves the field empty.
  const auto time = DateTime::Parse(date);
  if (!time) return "";
  const bool isJapanese = LocalizationManager::Language() == LanguageType::JP;
  return (isJapanese ? *time : ServerTime::GetConvertTimeFromJst(*time)).ToString("yyyy/MM/dd\nH:mm");
}

std::string ItemShopCrystalHistoryPartView::ReasonText(const std::string& reason) {
  // Made once and never destroyed. The match is lazy and ends at the first closing bracket, so
  // words between two remarks are kept.
  static const auto& bracketed = *new Regex("[(（].+?[)）]");
  const bool isKey = reason.starts_with("Server/");  // as a present may have one for its words
  const std::string text = isKey ? LocalizationManager::LocalizeServer(reason) : reason;
  // Line breaks go before the pattern runs: a dot usually doesn't match one, and a remark across
  // two lines would stay.
  const std::string line = Replace(Replace(text, "\r", ""), "\n", "");
  return LocalizationManager::Language() == LanguageType::KR ? line : bracketed.Replace(line, "");
}

std::string ItemShopCrystalHistoryPartView::AmountText(int amount, int type) {
  const std::string number = ToStringExtand::ToStringWithComma(amount);
  // A charge of 1500 reads "+1,500". Zero gets no plus, and a consumed amount keeps the sign it
  // came with.
  return amount == 0 || type == Transaction::TYPE_CONSUME_GEM ? number : "+" + number;
}

void ItemShopCrystalHistoryPartView::SetData(const Transaction& transaction) {
  coinHistoryItemDateText->SetText(DateText(transaction.getDate()));
  coinHistoryItemTitleText->SetText(ReasonText(transaction.getReason()));
  coinHistoryItemCoinText->SetText(AmountText(transaction.getCharge(), transaction.getType()));
  coinHistoryItemFreeCoinText->SetText(AmountText(transaction.getFree(), transaction.getType()));
}

void ItemShopCrystalHistoryPartView::Reset() {
  for (const auto& text : {coinHistoryItemDateText.Get(), coinHistoryItemTitleText.Get(), coinHistoryItemCoinText.Get(),
                           coinHistoryItemFreeCoinText.Get()})
    text->SetText("");
}

// The title has to be set before it can be measured. With the default 90 and 24, a title 50 high
// gives 90, as 74 is too little, and one 80 high gives 104.
float ItemShopCrystalHistoryPartView::HeightFor(const Transaction& transaction) {
  SetData(transaction);
  return std::max(minHeight.Get(), coinHistoryItemTitleText->PreferredHeight() + padding);
}

void ItemShopCrystalHistoryListView::SetBalance(const HolvetGameLib::Balance& balance) {
  coinBalanceText->SetText(ToStringExtand::ToStringWithComma(balance.getCharge()));
  freeCoinBalanceText->SetText(ToStringExtand::ToStringWithComma(balance.getFree()));
}

void ItemShopCrystalHistoryListView::SetTransactionHistory(const TransactionHistory& page) {
  transactions = page.getTransactions();
  heights.clear();
  for (const Transaction& transaction : transactions) heights.push_back(cellTemplate->HeightFor(transaction));
  resultEmpty->GetObject().SetActive(transactions.empty());
  // Comes last, when there is a height for each transaction; at() would throw for an index without
  // one.
  scroller->SetSource(this);
}

Ref<SceneObject> ItemShopCrystalHistoryListView::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell<ItemShopCrystalHistoryPartView>(cellTemplate);
  row->SetData(transactions.at(static_cast<size_t>(index)));
  return &row->GetObject();
}

void ItemShopCrystalHistoryFrontPartsView::ShowPage(int pageNo, bool hasMore) {
  Show(std::to_string(pageNo + 1), pageNo > 0, hasMore);
}

void ItemShopCrystalHistoryFrontPartsView::Show(const std::string& text, bool hasBack, bool hasNext) {
  pagerText->SetText(text);
  pagerBackButton->GetObject().SetActive(hasBack);
  pagerNextButton->GetObject().SetActive(hasNext);
}

}  // namespace Varek::View::Shop
