/*
 * Picks the talk that fits an occasion and a value, and fetches the lines of a talk in the order
 * of their talkNo.
 */
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"

#include <algorithm>

namespace Varek::Model::NavigatorTalk {

NavigatorTalkMstModel NavigatorTalkMstModelRepository::GetNavigatorTalkMstModelListByTypeAndValue(
    NavigatorTalkType type, int mstValue) {
  // The list is narrowed by value alone, so talks of other types may come first and are passed
  // over.
  for (const auto& talk : GetListBy(&Record::value, mstValue))
    if (talk.Type() == type) return talk;
  return {};
}

NavigatorTalkMstModel NavigatorTalkMstModelRepository::GetNavigatorTalkMstModelListByquestStageMstId(int mstValue) {
  for (const auto& talk : GetListBy(&Record::value, mstValue))
    if (FollowsStage(talk.Type())) return talk;
  return {};
}

bool NavigatorTalkMstModelRepository::FollowsStage(NavigatorTalkType type) {
  using enum NavigatorTalkType;
  return type == MainQuestClear || type == EventQuestClear || type == Ending;
}

std::vector<NavigatorTalkStoryMstModel>
NavigatorTalkStoryMstModelRepository::GetNavigatorTalkStoryMstModelListByNavigatorTalkMstId(int navigatorTalkMstId) {
  // The table is too long to be read whole for one talk.
  const auto rows = Rdb::Instance().GetDataSync<Record>(Where(&Record::navigatorTalkMstId) == navigatorTalkMstId);
  std::vector<NavigatorTalkStoryMstModel> lines;
  for (size_t i = 0; i < rows.size(); i++) lines.emplace_back(rows.Share(i));
  // The query's order isn't relied on. The sort is stable, so lines with the same talkNo stay as
  // the query returned them.
  std::ranges::stable_sort(lines, {}, [](const auto& line) { return line->talkNo; });
  return lines;
}

}  // namespace Varek::Model::NavigatorTalk
