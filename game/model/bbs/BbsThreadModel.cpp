/*
 * Finds the board's threads in the local database and turns the rows into models, or just counts
 * them. Whether a list by category or favourites carries its posters depends on IsBoardOfGuilds; a
 * lookup by id or title joins them on either board. The models are copies, so what the setters
 * change reaches the table only through Save.
 */
#include "game/model/bbs/BbsThreadModel.h"

#include "common/data/Rdb.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/bbs/BbsUserDataRepository.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::Bbs {

namespace {

using Thread = Data::Bbs::BbsThreadDataRecord;

bool IsBoardOfGuilds() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair);
}

Rows<Thread> ThreadsWhere(const Predicate& predicate) { return Rdb::Instance().GetDataSync<Thread>(predicate); }
// Reads the matching rows to count them, so a count spares the models and posters but not the
// query.
int CountWhere(const Predicate& predicate) { return static_cast<int>(ThreadsWhere(predicate).size()); }

// With one look at the posters for all of them.
std::vector<BbsThreadModel> ModelsOf(const Rows<Thread>& threads, bool withPosters) {
  // Left empty, the map makes each search below end at end(), and the threads then have no poster
  // and an empty name.
  std::map<int, Data::Bbs::BbsUserDataRecord> posters;
  if (withPosters && !threads.empty()) posters = BbsUserDataRepository::GetAll();
  std::vector<BbsThreadModel> models;
  for (const Thread& thread : threads) {
    const auto poster = posters.find(thread.userId);
    models.emplace_back(thread, poster == posters.end() ? std::nullopt : std::optional(poster->second));
  }
  return models;
}

}  // namespace

BbsThreadModel::BbsThreadModel(BbsThreadDataRecord thread, std::optional<Data::Bbs::BbsUserDataRecord> poster)
    : thread(std::move(thread)) {
  if (!poster) return;
  userName = poster->name;
  // The name is copied before this line because the move takes the record's contents away. On the
  // older board the name is kept and the record is not.
  if (IsBoardOfGuilds()) this->poster = std::move(poster);
}

BbsThreadModel& BbsThreadModel::SetFavorite(bool isFavorite) {
  thread.isFavorite = isFavorite;
  return *this;
}

BbsThreadModel& BbsThreadModel::SetReport() {
  // IsReport takes any number above 0 as reported, and Save writes 1 for it: a stored 3 goes back
  // as 1.
  thread.reportFlag = 1;
  return *this;
}

bool BbsThreadModel::IsOwn() const {
  const auto own = UserModelRepository::GetOwn();
  return own && own->userId == UserId();
}

BbsThreadModel BbsThreadFactory::Create(const BbsThreadDataRecord& record) {
  return {record, BbsUserDataRepository::GetByUserId(record.userId)};
}

// On the older board this spares the query, so the name is empty too, even for a poster who has a
// row.
BbsThreadModel BbsThreadFactory::CreateBasic(const BbsThreadDataRecord& record) {
  return IsBoardOfGuilds() ? Create(record) : BbsThreadModel(record, {});
}

Ptr<BbsThreadModel> BbsThreadRepository::GetByBbsThreadDataId(int threadId) {
  const auto found = ThreadsWhere(Where(&Thread::bbsThreadDataId) == threadId);
  return found.empty() ? Ptr<BbsThreadModel>() : MakePtr<BbsThreadModel>(BbsThreadFactory::Create(found[0]));
}

std::vector<BbsThreadModel> BbsThreadRepository::FindByCategory(int category) {
  return ModelsOf(ThreadsWhere(Where(&Thread::category) == category), IsBoardOfGuilds());
}
int BbsThreadRepository::CountByCategory(int category) { return CountWhere(Where(&Thread::category) == category); }

std::vector<BbsThreadModel> BbsThreadRepository::FindByTitle(const std::string& title) {
  return ModelsOf(ThreadsWhere(Where(&Thread::title).StartsWith(title)), true);
}
int BbsThreadRepository::CountByTitle(const std::string& title) {
  return CountWhere(Where(&Thread::title).StartsWith(title));
}

std::vector<BbsThreadModel> BbsThreadRepository::FindByFavorite() {
  return ModelsOf(ThreadsWhere(Where(&Thread::isFavorite) == true), IsBoardOfGuilds());
}
int BbsThreadRepository::CountByFavorite() { return CountWhere(Where(&Thread::isFavorite) == true); }

// Counts the rows on this device, so 0 doesn't mean that the server has no such thread.
int BbsThreadRepository::IsExistOwnThread(BbsThreadCategoryType type, int userId) {
  return CountWhere(Where(&Thread::category) == static_cast<int>(type) && Where(&Thread::userId) == userId);
}
int BbsThreadRepository::IsExistOwnGuildThread(BbsThreadCategoryType type, int guildDataId) {
  return CountWhere(Where(&Thread::category) == static_cast<int>(type) && Where(&Thread::guildDataId) == guildDataId);
}

// The times stay as they were stored: the way to this device's clock and back could move them by an hour.
void BbsThreadRepository::Save(const BbsThreadModel& model) {
  const auto found = ThreadsWhere(Where(&Thread::bbsThreadDataId) == model.Id());
  if (found.empty()) return;
  // Starting from the stored row keeps the columns that aren't set below, such as category, userId
  // and guildDataId, as they are in the table now and not as they were when the model was made.
  Thread row = found[0];
  row.description = model.Description();
  row.icon = model.IconId();
  row.isFavorite = model.IsFavorite();
  row.reportFlag = model.IsReport() ? 1 : 0;
  row.replyCount = model.ReplyCount();
  row.title = model.Title();
  Rdb::Instance().LocalInsertData(row);
}

}  // namespace Varek::Model::Bbs
