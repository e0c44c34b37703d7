#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

// What the bulletin board keeps on the device. Its lists read these tables, which only answers of the server fill. All
// times are Japan's.
namespace Varek::Data::Bbs {

struct BbsThreadDataRecord : RecordBase {
  int bbsThreadDataId{}, userId{};
  int icon{};
  int category{};  // a BbsThreadCategoryType
  int kavriMemberMstId{};
  PlayersText title, kanaName;
  int favoriteKavriMember{};
  PlayersText description;
  int replyCount{};
  bool isFavorite{};
  int lastBbsReplyDataId{};
  int reportFlag{};  // above 0: the player has reported it
  DateTime favoriteCreatedTime, createdTime, updatedTime;
  int languageUserCode{};
  int guildDataId{};  // for which it speaks

  RECORD(BbsThreadDataRecord, bbsThreadDataId, userId, icon, category, kavriMemberMstId, title, kanaName,
         favoriteKavriMember, description, replyCount, isFavorite, lastBbsReplyDataId, reportFlag, favoriteCreatedTime,
         createdTime, updatedTime, languageUserCode, guildDataId)
  PRIMARY_KEY(bbsThreadDataId)
};

// Who writes there.
struct BbsUserDataRecord : RecordBase {
  int userId{};
  PlayersText name;
  int currentCharacterMstId{}, currentJobMstId{}, currentCostumeMstId{}, currentUserTitleMstId{};
  int leaderCardMstId{};
  int guildDataId{};

  RECORD(BbsUserDataRecord, userId, name, currentCharacterMstId, currentJobMstId, currentCostumeMstId,
         currentUserTitleMstId, leaderCardMstId, guildDataId)
  PRIMARY_KEY(userId)
};

struct BbsReplyDataRecord : RecordBase {
  int bbsReplyDataId{};  // grows with the number within a thread
  int userId{}, bbsThreadDataId{};
  int number{};        // within the thread, from 1
  int toNumber{};      // of the reply that this one answers, or 0
  int receiveCount{};  // how many answer this one
  PlayersText comment;
  bool isReported{};  // by the player
  int deleteFlag{};   // a BbsReplyDeleteFlag
  DateTime createdTime;

  RECORD(BbsReplyDataRecord, bbsReplyDataId, userId, bbsThreadDataId, number, toNumber, receiveCount, comment,
         isReported, deleteFlag, createdTime)
  PRIMARY_KEY(bbsReplyDataId)
};

}  // namespace Varek::Data::Bbs

namespace Varek {
using Data::Bbs::BbsReplyDataRecord;
using Data::Bbs::BbsThreadDataRecord;
using Data::Bbs::BbsUserDataRecord;
}  // namespace Varek
