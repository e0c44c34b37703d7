/*
 * Reads story rows from the master data, either to see whether there are any at all or to pick
 * those of one character at one level.
 */
#pragma once
#include "game/data/mst/TalkMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::CharaTalkEvent {

using TalkEventStoryMstModel = Mst::MstModel<Data::Mst::TalkEventStoryMstRecord>;

struct TalkEventStoryMstModelRepository : Mst::MstRepository<TalkEventStoryMstModel> {
  static bool HaveMst() { return !Rdb::Instance().GetDataSync<Record>().empty(); }
  static std::vector<TalkEventStoryMstModel> GetTalkEventStoryMstModelListByCharaUniqueIdAndLevel(int charauniqueId,
                                                                                                  int level) {
    // Level must match exactly: a row for level 3 is not found when asking for level 4. Several
    // rows can match.
    return GetWhere([=](const Record& row) { return row.characterUniqueId == charauniqueId && row.level == level; });
  }
};

}  // namespace Varek::Model::CharaTalkEvent

namespace Varek {
using Model::CharaTalkEvent::TalkEventStoryMstModel;
using Model::CharaTalkEvent::TalkEventStoryMstModelRepository;
}  // namespace Varek
