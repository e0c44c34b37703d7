#pragma once
#include <optional>

#include "engine/core/Ptr.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/bbs/BbsRecords.h"
#include "game/data/bbs/BbsThreadCategoryType.h"

namespace Varek::Model::Bbs {

// A thread as it was when its row was read. Times are on this device's clock.
class BbsThreadModel {
 public:
  BbsThreadModel(BbsThreadDataRecord thread, std::optional<Data::Bbs::BbsUserDataRecord> poster);

  int Id() const { return thread.bbsThreadDataId; }
  const std::string& Title() const { return thread.title; }
  const std::string& KanaName() const { return thread.kanaName; }
  int FavoriteKavriMember() const { return thread.favoriteKavriMember; }
  int IconId() const { return thread.icon; }
  int UserId() const { return thread.userId; }
  const std::string& UserName() const { return userName; }  // empty when the poster isn't known
  bool IsFavorite() const { return thread.isFavorite; }
  bool IsReport() const { return thread.reportFlag > 0; }
  const std::string& Description() const { return thread.description; }
  int ReplyCount() const { return thread.replyCount; }
  BbsThreadCategoryType Category() const { return static_cast<BbsThreadCategoryType>(thread.category); }
  DateTime UpdatedTime() const { return ServerTime::GetConvertTimeFromJst(thread.updatedTime); }
  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst(thread.createdTime); }
  DateTime FavoriteCreatedTime() const { return ServerTime::GetConvertTimeFromJst(thread.favoriteCreatedTime); }
  int LanguageUserCode() const { return thread.languageUserCode; }
  int GuildDataId() const { return thread.guildDataId; }
  // Only while the board is the guilds' one.
  const std::optional<Data::Bbs::BbsUserDataRecord>& BbsUserDataRecord() const { return poster; }

  BbsThreadModel& SetFavorite(bool isFavorite);
  BbsThreadModel& SetReport();
  bool IsOwn() const;

 private:
  BbsThreadDataRecord thread;
  std::string userName;
  std::optional<Data::Bbs::BbsUserDataRecord> poster;
};

struct BbsThreadFactory {
  static BbsThreadModel Create(const BbsThreadDataRecord& record);
  static BbsThreadModel CreateBasic(const BbsThreadDataRecord& record);  // without the poster, on the older board
};

// The threads that the board has fetched, in the order of their ids.
struct BbsThreadRepository {
  using Models = std::vector<BbsThreadModel>;

  static Ptr<BbsThreadModel> GetByBbsThreadDataId(int threadId);
  static Models FindByCategory(int category);
  static int CountByCategory(int category);
  // By the beginning of the title, in small letters or capitals. "%" and "_" stand for anything.
  static Models FindByTitle(const std::string& title);
  static int CountByTitle(const std::string& title);
  static Models FindByFavorite();
  static int CountByFavorite();
  static int IsExistOwnThread(BbsThreadCategoryType type, int userId);            // how many
  static int IsExistOwnGuildThread(BbsThreadCategoryType type, int guildDataId);  // the same
  // Stores what the player can change; nothing when the row has gone meanwhile.
  static void Save(const BbsThreadModel& model);
};

}  // namespace Varek::Model::Bbs

namespace Varek {
using Model::Bbs::BbsThreadFactory;
using Model::Bbs::BbsThreadModel;
using Model::Bbs::BbsThreadRepository;
}  // namespace Varek
