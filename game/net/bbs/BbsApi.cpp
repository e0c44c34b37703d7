/*
 * Sends the bulletin board requests that need more than storing an answer. ConversationList
 * reduces the answer to reply numbers, while the favorite and report calls change the flag on the
 * stored thread or reply themselves, through the Mark helpers. In each of these, the caller's
 * callback comes last, so a screen that redraws from it reads the row already marked.
 */
#include "game/net/bbs/BbsApi.h"

#include <algorithm>

#include "game/model/bbs/BbsReplyModel.h"
#include "game/model/bbs/BbsThreadModel.h"

namespace Varek::Net::Http::Bbs {

namespace {

void MarkFavorite(int bbsThreadDataId, bool isFavorite) {
  // A thread that isn't stored here is skipped, as there is no row to mark. The two helpers below
  // do the same. What SetFavorite returns is what gets saved.
  if (const auto thread = BbsThreadRepository::GetByBbsThreadDataId(bbsThreadDataId))
    BbsThreadRepository::Save(thread->SetFavorite(isFavorite));
}

void MarkReportedThread(int bbsThreadDataId) {
  if (const auto thread = BbsThreadRepository::GetByBbsThreadDataId(bbsThreadDataId))
    BbsThreadRepository::Save(thread->SetReport());
}

void MarkReportedReply(int bbsReplyDataId) {
  if (const auto reply = BbsReplyRepository::GetByBbsReplyDataId(bbsReplyDataId))
    BbsReplyRepository::Save(reply->SetReport());
}

}  // namespace

ApiCall<BbsConversationListRes, BbsConversationListReq> BbsApi::ConversationList(const BbsConversationListReq& request,
                                                                                 OnNumbers callback,
                                                                                 const ApiErrors& onError) {
  static constexpr StoringCall<BbsConversationListRes, BbsConversationListReq> Call{"/api/bbs/conversation_list"};
  // The owner's number is copied, since the request is only a reference and may be gone when the
  // answer comes.
  const auto tell = [owner = request.ownerNumber,
                     callback = std::move(callback)](const BbsConversationListRes& answer) {
    std::vector<int> numbers;
    for (const auto& reply : answer.bbsReplyDataList)
      if (reply.number != owner) numbers.push_back(reply.number);
    // With owner 5 and an answer of 9, 5, 7, the callback gets 7, 9. It gets an empty list when
    // the owner's reply is the only one.
    std::ranges::sort(numbers);
    if (callback) callback(numbers);
  };
  return Call(request, tell, onError);
}

void BbsApi::NewFavoriteThread(int bbsThreadDataId, Callback<> callback, const ApiErrors& onError) {
  AppMsgPackDataApi::Post<BbsNewFavoriteThreadRes>(
      "/api/bbs/new_favorite_thread", BbsNewFavoriteThreadReq{bbsThreadDataId},
      [=](const BbsNewFavoriteThreadRes&) {
        // Marked before the callback runs. The id and the callback are captured by copy, because
        // the answer arrives after this method has returned.
        MarkFavorite(bbsThreadDataId, true);
        if (callback) callback();
      },
      onError);
}

void BbsApi::DeleteFavoriteThread(int bbsThreadDataId, Callback<> callback, const ApiErrors& onError) {
  AppMsgPackDataApi::Post<BbsDeleteFavoriteThreadRes>(
      "/api/bbs/delete_favorite_thread", BbsDeleteFavoriteThreadReq{bbsThreadDataId},
      [=](const BbsDeleteFavoriteThreadRes&) {
        MarkFavorite(bbsThreadDataId, false);
        if (callback) callback();
      },
      onError);
}

void BbsApi::ReportReply(const BbsReportReplyReq& request, OnReported callback, const ApiErrors& onError) {
  AppMsgPackDataApi::Post<BbsReportReplyRes>(
      "/api/bbs/report_reply", request,
      [id = request.bbsReplyDataId, callback = std::move(callback)](const BbsReportReplyRes& answer) {
        // A refused report leaves the row unmarked and ends here: neither the callback nor onError
        // is called from this handler.
        if (!answer.isSuccess) return;
        MarkReportedReply(id);
        if (callback) callback(answer);
      },
      onError);
}

void BbsApi::ReportThread(const BbsReportThreadReq& request, OnReported callback, const ApiErrors& onError) {
  AppMsgPackDataApi::Post<BbsReportThreadRes>(
      "/api/bbs/report_thread", request,
      [id = request.bbsThreadDataId, callback = std::move(callback)](const BbsReportThreadRes& answer) {
        if (!answer.isSuccess) return;
        // The id comes from the request, copied at the time of the call, as the thread to mark
        // isn't taken from the answer.
        MarkReportedThread(id);
        if (callback) callback(answer);
      },
      onError);
}

}  // namespace Varek::Net::Http::Bbs
