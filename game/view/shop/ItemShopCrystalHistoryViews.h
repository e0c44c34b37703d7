/*
 * Declares the views of the player's crystal history: a row, the list of a page's rows and the
 * pager. The list is its own source, so the ListView asks it for the count, the heights and the
 * cells. The pager keeps no page number and shows what it is told.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "partner/PaymentObjects.h"

namespace Varek::View::Shop {

using HolvetGameLib::Transaction;
using HolvetGameLib::TransactionHistory;

// A change of the player's crystals: when, what for, and how many, bought and given.
class ItemShopCrystalHistoryPartView : public Component {
 public:
  void SetData(const Transaction& transaction);
  void Reset();
  // Overwrites the row's texts in order to measure them, so it is meant for the template and not
  // for a row on display.
  float HeightFor(const Transaction& transaction);

  static std::string DateText(const std::string& date);
  static std::string ReasonText(const std::string& reason);  // its remarks in brackets are for Koreans
  static std::string AmountText(int amount, int type);

 private:
  WIRED(Text, coinHistoryItemDateText);
  WIRED(Text, coinHistoryItemTitleText);
  WIRED(Text, coinHistoryItemCoinText);
  WIRED(Text, coinHistoryItemFreeCoinText);
  // The least height of a row, so that short titles all give rows of the same size.
  AUTHORED(float, minHeight, 90);
  AUTHORED(float, padding, 24);
};

class ItemShopCrystalHistoryListView : public Component, public IListSource {
 public:
  void SetBalance(const HolvetGameLib::Balance& balance);
  void SetTransactionHistory(const TransactionHistory& page);

  int CellCount(ListView& list) override { return static_cast<int>(heights.size()); }
  float CellSize(ListView& list, int index) override { return heights.at(static_cast<size_t>(index)); }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED(Text, coinBalanceText);
  WIRED(Text, freeCoinBalanceText);
  WIRED(ListView, scroller);
  // Serves twice: it measures the heights and is the model for the cells that CellAt takes.
  WIRED_TEMPLATE(ItemShopCrystalHistoryPartView, cellTemplate);
  WIRED(Text, resultEmpty);
  std::vector<Transaction> transactions;  // of the page
  // One for each transaction in the same order, measured once per page so that CellSize needs only
  // a lookup.
  std::vector<float> heights;
};

class ItemShopCrystalHistoryRefreshButton
    : public ClickButton<&IRefreshCoinHistoryEventHandler::OnClickRefreshCoinHistory> {};

// The page's number between the ways to its neighbours.
class ItemShopCrystalHistoryFrontPartsView : public Component {
 public:
  void ShowPage(int pageNo, bool hasMore);  // from 0
  // Stands for no page at all: a dash, and neither arrow.
  void ShowEmpty() { Show("-", false, false); }

 private:
  void Show(const std::string& text, bool hasBack, bool hasNext);

  WIRED(Common::PagerPrevArrowButton, pagerBackButton);
  WIRED(Text, pagerText);
  WIRED(Common::PagerNextArrowButton, pagerNextButton);
  WIRED(ItemShopCrystalHistoryRefreshButton, refreshButton);
};

}  // namespace Varek::View::Shop
