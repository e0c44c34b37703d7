/*
 * Wraps the rows of two tables: talks, each with an occasion and a value, and their lines, which
 * refer to the talk by navigatorTalkMstId. A caller picks a talk through the first repository and
 * passes its id to the second to get the lines. Number columns become enums by a plain cast, so a
 * number without an enumerator isn't caught here.
 */
#pragma once
#include "game/data/mst/TalkMstRecords.h"
#include "game/data/navigator_talk/NavigatorTalkTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::NavigatorTalk {

class NavigatorTalkMstModel : public Mst::MstModel<Data::Mst::NavigatorTalkMstRecord> {
 public:
  using MstModel::MstModel;
  // The enumerators have gaps, at 11 and from 18 to 20, so a switch over this must cope with
  // unnamed values.
  NavigatorTalkType Type() const { return static_cast<NavigatorTalkType>((*this)->type); }
  MaterialType DisplayType() const { return static_cast<MaterialType>((*this)->displayType); }
  bool CanSkip() const { return (*this)->canSkip == 1; }
};

// A line of a talk.
class NavigatorTalkStoryMstModel : public Mst::MstModel<Data::Mst::NavigatorTalkStoryMstRecord> {
 public:
  using MstModel::MstModel;
  // The enumerators start at 1, both here and for the speaker, so a column holding 0 matches none
  // of them.
  NavigatorTalkStorTalkType TalkType() const { return static_cast<NavigatorTalkStorTalkType>((*this)->talkType); }
  NavigatorTalkStorNavigatorType NavigatorType() const {
    return static_cast<NavigatorTalkStorNavigatorType>((*this)->navigatorType);
  }
};

// Where one model is given it is the first that fits, or none.
struct NavigatorTalkMstModelRepository : Mst::MstRepository<NavigatorTalkMstModel> {
  // GetBy returns none for an empty table just as for an unknown id; this tells the two cases
  // apart.
  static bool HaveMst() { return !Rdb::Instance().GetDataSync<Record>().empty(); }
  static NavigatorTalkMstModel GetByMstId(int navigatorTalkMstId) {
    return GetBy(&Record::navigatorTalkMstId, navigatorTalkMstId);
  }
  static std::vector<NavigatorTalkMstModel> GetNavigatorTalkMstModelListByNavigatorTalkType(NavigatorTalkType type) {
    return GetListBy(&Record::type, static_cast<int>(type));
  }
  static NavigatorTalkMstModel GetNavigatorTalkMstModelListByTypeAndValue(NavigatorTalkType type, int mstValue);
  // The talk after that stage, on any of the occasions that follow one.
  static NavigatorTalkMstModel GetNavigatorTalkMstModelListByquestStageMstId(int mstValue);
  static bool FollowsStage(NavigatorTalkType type);
};

struct NavigatorTalkStoryMstModelRepository : Mst::MstRepository<NavigatorTalkStoryMstModel> {
  static bool HaveMst() { return !Rdb::Instance().GetDataSync<Record>().empty(); }
  // In the order in which they are spoken.
  static std::vector<NavigatorTalkStoryMstModel> GetNavigatorTalkStoryMstModelListByNavigatorTalkMstId(
      int navigatorTalkMstId);
  static NavigatorTalkStoryMstModel GetNavigatorTalkStoryMstModelByNavigatorTalkStoryMstId(
      int navigatorTalkStoryMstId) {
    return GetBy(&Record::navigatorTalkStoryMstId, navigatorTalkStoryMstId);
  }
};

}  // namespace Varek::Model::NavigatorTalk

namespace Varek {
using Model::NavigatorTalk::NavigatorTalkMstModel;
using Model::NavigatorTalk::NavigatorTalkMstModelRepository;
using Model::NavigatorTalk::NavigatorTalkStoryMstModel;
using Model::NavigatorTalk::NavigatorTalkStoryMstModelRepository;
}  // namespace Varek
