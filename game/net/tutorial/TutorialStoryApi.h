/*
 * Asks the server for the story lines of a tutorial or a mini tutorial. Both methods use one URL
 * and one request type; only the type number tells the server which kind is meant.
 */
#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::Tutorial {

// The type decides how objectId is read: 3 with Tutorial and 3 with MiniTutorial are different
// stories.
struct GetTutorialStoryMstListReq {
  int type{}, objectId{};
  RECORD(GetTutorialStoryMstListReq, type, objectId)
};

struct GetTutorialStoryMstListRes {
  std::vector<Data::Mst::TutorialStoryMstRecord> tutorialStoryMstList;
  RECORD(GetTutorialStoryMstListRes, tutorialStoryMstList)
};

// The lines of one tutorial. They are not stored: the master table has them already.
class TutorialStoryApi {
  using Call = PlainCall<GetTutorialStoryMstListRes, GetTutorialStoryMstListReq>;
  using Type = Data::Mst::TutorialStoryType;

 public:
  static constexpr const char* GetTutorialStoryMstListUrl = "/api/tutorial/get_tutorial_story_mst_list";

  static auto GetTutorialStoryMstList(int tutorialMstId, const Call::Callback& callback = {},
                                      const ApiErrors& onError = {}) {
    // Filled by position, the type before the id. Both are ints, so a swap would compile and ask
    // for the wrong story.
    return Call{GetTutorialStoryMstListUrl}({static_cast<int>(Type::Tutorial), tutorialMstId}, callback, onError);
  }
  static auto GetMiniTutorialStoryMstList(int miniTutorialMstId, const Call::Callback& callback = {},
                                          const ApiErrors& onError = {}) {
    return Call{GetTutorialStoryMstListUrl}({static_cast<int>(Type::MiniTutorial), miniTutorialMstId}, callback,
                                            onError);
  }
};

}  // namespace Varek::Net::Http::Tutorial
