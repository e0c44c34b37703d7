#pragma once
#include <optional>

#include "engine/core/Ptr.h"
#include "game/data/bbs/BbsRecords.h"

namespace Varek::Model::Bbs {

enum class BbsReplyDeleteFlag { NotDelete, DeleteByUser, DeleteByAdmin };

// A reply as it was when its row was read.
class BbsReplyModel {
 public:
  BbsReplyModel(BbsReplyDataRecord reply, const std::optional<BbsUserDataRecord>& poster);

  std::string Comment;  // as it was written

  int BbsThreadDataId() const { return reply.bbsThreadDataId; }
  int Id() const { return reply.bbsReplyDataId; }
  int Number() const { return reply.number; }
  int ToNumber() const { return reply.toNumber; }
  int ReceiveCount() const { return reply.receiveCount; }
  int UserId() const { return reply.userId; }
  const std::string& UserName() const { return userName; }  // empty when the poster isn't known
  int IconId() const { return iconId; }                     // the poster's job
  bool IsReported() const { return reply.isReported; }
  BbsReplyDeleteFlag DeleteFlag() const { return static_cast<BbsReplyDeleteFlag>(reply.deleteFlag); }
  bool IsDeleted() const { return DeleteFlag() != BbsReplyDeleteFlag::NotDelete; }
  DateTime CreatedTime() const;  // on this device's clock

  bool IsOwn() const;
  bool IsChildReply() const { return ToNumber() != 0; }
  BbsReplyModel& SetReport();

  // In the place of what has been deleted there is a notice, with its colour.
  std::string GetComment() const;
  // "【7】Ann", coloured; tags in names have no effect.
  std::string GetUserNameText() const;
  // The same for the reply that this one answers. Empty when that isn't known.
  std::string GetReplyUserText() const;

 private:
  BbsReplyDataRecord reply;
  std::string userName;
  int iconId{};
};

// The replies that the board has fetched since the login.
struct BbsReplyRepository {
  static std::vector<BbsReplyModel> GetThreadAll(int bbsThreadDataId);  // the newest first
  static Ptr<BbsReplyModel> GetByNumber(int bbsThreadDataId, int number);
  static Ptr<BbsReplyModel> GetByBbsReplyDataId(int replyDataId);
  static Ptr<BbsReplyModel> GetLast(int bbsThreadDataId);
  // Stores what the player can change; nothing when the row has gone meanwhile. The time stays as it was stored.
  static void Save(const BbsReplyModel& model);
};

}  // namespace Varek::Model::Bbs

namespace Varek {
using Model::Bbs::BbsReplyDeleteFlag;
using Model::Bbs::BbsReplyModel;
using Model::Bbs::BbsReplyRepository;
}  // namespace Varek
