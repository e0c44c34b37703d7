/*
 * Reads the board's replies from the local database, joins each with its poster and makes the
 * texts to show for it. The lookups hand out copies, so a report mark or a new Comment reaches the
 * table only once the model goes through Save.
 */
#include "game/model/bbs/BbsReplyModel.h"

#include <algorithm>

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/bbs/BbsUserDataRepository.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::Bbs {

namespace {

using Reply = BbsReplyDataRecord;

Rows<Reply> RepliesWhere(const Predicate& predicate) { return Rdb::Instance().GetDataSync<Reply>(predicate); }

Ptr<BbsReplyModel> ModelOf(const Reply& reply) {
  return MakePtr<BbsReplyModel>(reply, BbsUserDataRepository::GetByUserId(reply.userId));
}
Ptr<BbsReplyModel> FirstWhere(const Predicate& predicate) {
  const auto found = RepliesWhere(predicate);
  return found.empty() ? Ptr<BbsReplyModel>() : ModelOf(found[0]);
}

}  // namespace

// Comment is declared before the row in the class and is therefore copied first, while the
// parameter still holds its text; with the members swapped it would read a row already moved from.
// Without a poster the name stays empty and the icon 0.
BbsReplyModel::BbsReplyModel(BbsReplyDataRecord reply, const std::optional<BbsUserDataRecord>& poster)
    : Comment(reply.comment), reply(std::move(reply)) {
  if (!poster) return;
  userName = poster->name;
  iconId = poster->currentJobMstId;
}

DateTime BbsReplyModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(reply.createdTime); }

bool BbsReplyModel::IsOwn() const {
  const auto own = UserModelRepository::GetOwn();
  return own && own->userId == UserId();
}

BbsReplyModel& BbsReplyModel::SetReport() {
  reply.isReported = true;
  return *this;
}

std::string BbsReplyModel::GetComment() const {
  const char* notice = nullptr;
  if (DeleteFlag() == BbsReplyDeleteFlag::DeleteByUser) notice = "投稿者により削除されました";
  if (DeleteFlag() == BbsReplyDeleteFlag::DeleteByAdmin) notice = "不適切な表現が含まれているため削除されました";
  return notice ? ViewDefine::ColorText(LocalizationManager::LocalizeScript(notice), ViewDefine::BbsDeleteTextColor)
                : Comment;
}

std::string BbsReplyModel::GetUserNameText() const {
  // A zero-width space behind "<" keeps a name like "<b>" from being read as a tag and doesn't
  // show. It goes in before the colouring, so that it can't touch what ColorText adds.
  const std::string name = Replace(userName, "<", "<\u200B");
  return ViewDefine::ColorText(Format("【{0}】{1}", Number(), name), ViewDefine::BaseRedColor);
}

// A reply to nobody has ToNumber 0, which is looked up like any other number; IsChildReply tells
// beforehand whether there is one to find.
std::string BbsReplyModel::GetReplyUserText() const {
  if (const auto answered = BbsReplyRepository::GetByNumber(BbsThreadDataId(), ToNumber()))
    return answered->GetUserNameText();
  Log::Warning("BbsThreadDataId:{} ToNumber:{} 該当取得できません。", BbsThreadDataId(), ToNumber());
  return {};
}

std::vector<BbsReplyModel> BbsReplyRepository::GetThreadAll(int bbsThreadDataId) {
  // All posters are read once here, where ModelOf would make a query for each reply.
  const auto posters = BbsUserDataRepository::GetAll();
  std::vector<BbsReplyModel> models;
  for (const Reply& reply : RepliesWhere(Where(&Reply::bbsThreadDataId) == bbsThreadDataId)) {
    const auto poster = posters.find(reply.userId);
    models.emplace_back(reply, poster == posters.end() ? std::nullopt : std::optional(poster->second));
  }
  // The rows are taken to come oldest first; GetLast counts on the same order when it picks the
  // last of them.
  std::ranges::reverse(models);
  return models;
}

Ptr<BbsReplyModel> BbsReplyRepository::GetByNumber(int bbsThreadDataId, int number) {
  return FirstWhere(Where(&Reply::bbsThreadDataId) == bbsThreadDataId && Where(&Reply::number) == number);
}
Ptr<BbsReplyModel> BbsReplyRepository::GetByBbsReplyDataId(int replyDataId) {
  return FirstWhere(Where(&Reply::bbsReplyDataId) == replyDataId);
}

Ptr<BbsReplyModel> BbsReplyRepository::GetLast(int bbsThreadDataId) {
  const auto found = RepliesWhere(Where(&Reply::bbsThreadDataId) == bbsThreadDataId);
  return found.empty() ? Ptr<BbsReplyModel>() : ModelOf(found[found.size() - 1]);
}

void BbsReplyRepository::Save(const BbsReplyModel& model) {
  const auto found = RepliesWhere(Where(&Reply::bbsReplyDataId) == model.Id());
  if (found.empty()) return;
  // The row is read anew and only these columns are replaced, so a deleteFlag or receiveCount
  // stored since the model was made isn't set back.
  Reply row = found[0];
  row.comment = model.Comment;
  row.isReported = model.IsReported();
  row.number = model.Number();
  row.toNumber = model.ToNumber();
  row.userId = model.UserId();
  Rdb::Instance().LocalInsertData(row);
}

}  // namespace Varek::Model::Bbs
