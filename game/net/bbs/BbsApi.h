#pragma once
#include "game/data/bbs/BbsRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Bbs {

// What a list of replies starts from: the newest ones, or those on one side of a number.
enum class DateDirection { Newer = 1, Older, Newest, Oldest };

struct BbsThreadListReq {
  int category{};
  std::vector<int> languageUserCodeList;  // none: all

  RECORD(BbsThreadListReq, category, languageUserCodeList)
};

struct BbsThreadListRes {
  std::vector<BbsThreadDataRecord> bbsThreadDataList;
  std::vector<BbsThreadDataRecord> bbsUserThreadList;  // the player's own, and those of the guild
  std::vector<BbsUserDataRecord> bbsUserDataList;

  RECORD(BbsThreadListRes, bbsThreadDataList, bbsUserThreadList, bbsUserDataList)
};

struct BbsFavoriteThreadListReq {
  std::vector<int> languageUserCodeList;
  RECORD(BbsFavoriteThreadListReq, languageUserCodeList)
};

struct BbsFavoriteThreadListRes {
  std::vector<BbsThreadDataRecord> bbsThreadDataList;
  RECORD(BbsFavoriteThreadListRes, bbsThreadDataList)
};

struct BbsNewFavoriteThreadReq {
  int bbsThreadDataId{};
  RECORD(BbsNewFavoriteThreadReq, bbsThreadDataId)
};
using BbsDeleteFavoriteThreadReq = BbsNewFavoriteThreadReq;

struct BbsNewFavoriteThreadRes {
  bool isSuccess{};
  RECORD(BbsNewFavoriteThreadRes, isSuccess)
};
using BbsDeleteFavoriteThreadRes = BbsNewFavoriteThreadRes;

struct BbsNewThreadReq {
  int category{}, icon{};
  std::string title, description;
  int languageUserCode{};

  RECORD(BbsNewThreadReq, category, icon, title, description, languageUserCode)
};

struct BbsNewThreadRes {
  BbsThreadDataRecord bbsThreadData;
  std::optional<BbsThreadDataRecord> bbsUserThread;
  std::optional<BbsUserDataRecord> bbsUserData;

  RECORD(BbsNewThreadRes, bbsThreadData, bbsUserThread, bbsUserData)
};

struct BbsSearchThreadReq {
  std::string title;
  RECORD(BbsSearchThreadReq, title)
};

struct BbsSearchThreadRes {
  std::vector<BbsThreadDataRecord> bbsThreadDataList;
  std::vector<BbsUserDataRecord> bbsUserDataList;

  RECORD(BbsSearchThreadRes, bbsThreadDataList, bbsUserDataList)
};

struct BbsReplyListReq {
  int bbsThreadDataId{}, fromNumber{};
  int type{};  // a DateDirection

  RECORD(BbsReplyListReq, bbsThreadDataId, fromNumber, type)
};

struct BbsReplyListRes {
  std::vector<BbsReplyDataRecord> bbsReplyDataList;
  std::vector<BbsUserDataRecord> bbsUserDataList;

  RECORD(BbsReplyListRes, bbsReplyDataList, bbsUserDataList)
};

struct BbsConversationListReq {
  int bbsThreadDataId{};
  int ownerNumber{};  // the reply whose conversation it is
  int offset{};
  int type{};  // a DateDirection

  RECORD(BbsConversationListReq, bbsThreadDataId, ownerNumber, offset, type)
};
using BbsConversationListRes = BbsReplyListRes;

struct BbsNewReplyReq {
  int bbsThreadDataId{};
  int lastNumber{};  // the highest that the client has
  int toNumber{};    // the reply that is answered
  std::string comment;

  RECORD(BbsNewReplyReq, bbsThreadDataId, lastNumber, toNumber, comment)
};

struct BbsNewReplyRes {
  BbsThreadDataRecord bbsThreadData;
  std::vector<BbsReplyDataRecord> bbsReplyDataList;
  std::vector<BbsUserDataRecord> bbsUserDataList;

  RECORD(BbsNewReplyRes, bbsThreadData, bbsReplyDataList, bbsUserDataList)
};

struct BbsDeleteReplyReq {
  int bbsThreadDataId{}, bbsReplyDataId{};
  RECORD(BbsDeleteReplyReq, bbsThreadDataId, bbsReplyDataId)
};

struct BbsDeleteReplyRes {
  BbsReplyDataRecord bbsThreadData;  // the reply, under this name
  RECORD(BbsDeleteReplyRes, bbsThreadData)
};

struct BbsReportReplyReq {
  int bbsThreadDataId{}, bbsReplyDataId{};
  std::string reason;

  RECORD(BbsReportReplyReq, bbsThreadDataId, bbsReplyDataId, reason)
};

struct BbsReportThreadReq {
  int bbsThreadDataId{};
  std::string reason;

  RECORD(BbsReportThreadReq, bbsThreadDataId, reason)
};

struct BbsReportReplyRes {
  bool isSuccess{};
  std::string message;

  RECORD(BbsReportReplyRes, isSuccess, message)
};
using BbsReportThreadRes = BbsReportReplyRes;

struct BbsCheckExceedRes {
  bool isExceed{};  // no more threads today
  RECORD(BbsCheckExceedRes, isExceed)
};

// The bulletin board. What the server sends stands in the local tables when a callback runs; the screens read it there,
// through BbsThreadRepository and BbsReplyRepository.
struct BbsApi {
  static constexpr StoringCall<BbsThreadListRes, BbsThreadListReq> ThreadList{"/api/bbs/thread_list"};
  static constexpr StoringCall<BbsFavoriteThreadListRes, BbsFavoriteThreadListReq> FavoriteThreadList{
      "/api/bbs/favorite_thread_list"};
  static constexpr StoringCall<BbsNewThreadRes, BbsNewThreadReq> NewThread{"/api/bbs/new_thread"};
  static constexpr StoringCall<BbsSearchThreadRes, BbsSearchThreadReq> SearchThread{"/api/bbs/search_thread"};
  static constexpr StoringCall<BbsReplyListRes, BbsReplyListReq> ReplyList{"/api/bbs/reply_list"};
  static constexpr StoringCall<BbsNewReplyRes, BbsNewReplyReq> NewReply{"/api/bbs/new_reply"};
  static constexpr StoringCall<BbsDeleteReplyRes, BbsDeleteReplyReq> DeleteReply{"/api/bbs/delete_reply"};
  static constexpr PlainCall<BbsCheckExceedRes> CheckExceed{"/api/bbs/check_exceed"};

  // Gives the numbers of the conversation's other replies, in their order.
  using OnNumbers = std::function<void(const std::vector<int>&)>;
  static ApiCall<BbsConversationListRes, BbsConversationListReq> ConversationList(const BbsConversationListReq& request,
                                                                                  OnNumbers callback = {},
                                                                                  const ApiErrors& onError = {});

  // These also mark the stored row.
  static void NewFavoriteThread(int bbsThreadDataId, Callback<> callback = {}, const ApiErrors& onError = {});
  static void DeleteFavoriteThread(int bbsThreadDataId, Callback<> callback = {}, const ApiErrors& onError = {});

  // So do these, which call back only when the server has taken the report.
  using OnReported = std::function<void(const BbsReportReplyRes&)>;
  static void ReportReply(const BbsReportReplyReq& request, OnReported callback, const ApiErrors& onError = {});
  static void ReportThread(const BbsReportThreadReq& request, OnReported callback, const ApiErrors& onError = {});
};

}  // namespace Varek::Net::Http::Bbs

namespace Varek {
using Net::Http::Bbs::BbsApi;
using Net::Http::Bbs::DateDirection;
}  // namespace Varek
