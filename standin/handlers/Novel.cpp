/*
 * Answers a request for a story with the pages that share its index and with the image and effect
 * rows belonging to each of them.
 */
#include "game/net/novel/NovelMstApi.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Controller::Novel;
using namespace Varek::Data::Mst;

namespace {

// The row type follows from the list that is passed in. Rows are added behind those of earlier
// pages, in table order.
template <class Row>
void AddRowsOf(const NovelStoryMstRecord& page, World& world, std::vector<Row>& rows) {
  for (const Row& row : world.Master().All<Row>())
    if (row.novelStoryMstId == page.novelStoryMstId) rows.push_back(row);
}

const Handler novel(NovelMstApi::GetNovelMstUrl, [](const NovelMstReq& request, Player& player) {
  NovelMstRes story;
  for (const auto& page : player.world.Master().All<NovelStoryMstRecord>()) {
    if (page.storyIndex != request.storyIndex) continue;
    story.storyMstList.push_back(page);
    AddRowsOf(page, player.world, story.imageMstList);
    AddRowsOf(page, player.world, story.effectMstList);
  }
  return story;
});

}  // namespace

}  // namespace Standin
