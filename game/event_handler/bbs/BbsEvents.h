#pragma once
#include <algorithm>
#include <string>

#include "engine/core/Ref.h"
#include "game/data/bbs/BbsThreadCategoryType.h"

namespace Varek::View::Common {
class PopupView;
}

// What the screens of the bulletin board are told.
namespace Varek::EventHandler::Bbs {

ENUM(PagingType, FirstPage, PreviousPage, NextPage, LastPage, None)
constexpr int TurnPage(PagingType type, int page, int lastPage) {
  switch (type) {
    case PagingType::FirstPage: page = 1; break;
    case PagingType::PreviousPage: page--; break;
    case PagingType::NextPage: page++; break;
    case PagingType::LastPage: page = lastPage; break;
    case PagingType::None: break;
  }
  return std::clamp(page, 1, lastPage);
}

class IBbsPagingEventHandler {
 public:
  virtual void OnPaging(PagingType type) = 0;
};

class IBbsShowReplyEventHandler {
 public:
  virtual void OnShowReply(int id, int guildDataId) = 0;  // the thread's, before the move to it
};

// Each popup is opened with a BbsReportInputData, and closed by the screen once the server has taken the report.
class IBbsReportEventHandler {
 public:
  using Popup = Ref<View::Common::PopupView>;

  virtual void OnOpenReportThreadPopup(int id, const std::string& userName) = 0;
  virtual void OnOpenReportReplyPopup(int id, const std::string& userName) = 0;
  virtual void OnReportReply(int id, const std::string& reason, Popup popupView) = 0;
  virtual void OnReportThread(int id, const std::string& reason, Popup popupView) = 0;
};

struct BbsReportInputData {
  int id{};  // of the thread or reply
  std::string userName;
};

// --- The list and the search

class IBbsThreadTabEventHandler {
 public:
  // A tap on a tab comes from inside the scene, and changes nothing when it is the one shown.
  virtual void OnClickCategoryTab(BbsTabViewType selectedTab, bool insideScene) = 0;
  virtual void OnClickFavoriteTab(bool insideScene) = 0;
};

class IBbsFavoriteThreadEventHandler {
 public:
  virtual void OnClickFavoriteThread(int id, bool isFavorite) = 0;
};

class IBbsShowThreadSearchEventHandler {
 public:
  virtual void OnShowThreadSearch() = 0;
};

class IBbsSearchThreadEventHandler {
 public:
  virtual void OnSearchThread(const std::string& title) = 0;
};

// --- A thread and its replies

class IBbsReplyListEventHandler {
 public:
  virtual void OnOpenReplyForm() = 0;                       // to answer the thread
  virtual void OnConversation(int id, int number) = 0;      // to answer this reply
  virtual void OnNewReply() = 0;                            // sends what stands in the form
  virtual void OnClickOrgPlayerName(int number) = 0;        // leads to the reply that was answered
  virtual void OnShowConversation(int id, int number) = 0;  // all that answer this reply
  virtual void OnResBackButton() = 0;                       // back from there
  virtual void OnOpenDeletePopup(int id) = 0;
  virtual void OnDeleteReply(int id) = 0;
  virtual void OnPlayerName(int userId) = 0;
  virtual void OnPressPlayerIcon(int userId) = 0;
};

// --- A new thread

class IBbsNewThreadEventHandler {
 public:
  virtual void OnNewThread() = 0;
};

class IBbsNewThreadCategorySelectedEventHandler {
 public:
  virtual void CategrySelected(BbsThreadCategoryType category) = 0;
};

}  // namespace Varek::EventHandler::Bbs

namespace Varek {
using EventHandler::Bbs::BbsReportInputData;
using EventHandler::Bbs::IBbsFavoriteThreadEventHandler;
using EventHandler::Bbs::IBbsNewThreadCategorySelectedEventHandler;
using EventHandler::Bbs::IBbsNewThreadEventHandler;
using EventHandler::Bbs::IBbsPagingEventHandler;
using EventHandler::Bbs::IBbsReplyListEventHandler;
using EventHandler::Bbs::IBbsReportEventHandler;
using EventHandler::Bbs::IBbsSearchThreadEventHandler;
using EventHandler::Bbs::IBbsShowReplyEventHandler;
using EventHandler::Bbs::IBbsShowThreadSearchEventHandler;
using EventHandler::Bbs::IBbsThreadTabEventHandler;
using EventHandler::Bbs::PagingType;
}  // namespace Varek
