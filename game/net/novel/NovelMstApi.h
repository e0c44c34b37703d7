/*
 * Fetches the master rows of one story: its text, images and effects come together in a single
 * answer, chosen by the story's index.
 */
#pragma once
#include "game/data/mst/NovelMstRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::Novel {

struct NovelMstReq {
  int storyIndex{};
  RECORD(NovelMstReq, storyIndex)
};

struct NovelMstRes {
  std::vector<Data::Mst::NovelStoryMstRecord> storyMstList;  // in the order in which they are read
  std::vector<Data::Mst::NovelImageMstRecord> imageMstList;
  std::vector<Data::Mst::NovelEffectMstRecord> effectMstList;

  RECORD(NovelMstRes, storyMstList, imageMstList, effectMstList)
};

struct NovelMstApi {
  static constexpr const char* GetNovelMstUrl = "/api/novel_mst/get_novel_mst_list";

  // onSuccess has no default, unlike the error handlers and options, so a caller has to say what
  // becomes of the rows. The index is sent unchecked.
  static auto GetMstApi(int storyIndex, AnswerCallback<NovelMstRes> onSuccess, ApiErrors onError = {},
                        const ApiOptions& options = {}) {
    return AppMsgPackDataApi::Post<NovelMstRes>(GetNovelMstUrl, NovelMstReq{storyIndex}, onSuccess, onError, options);
  }
};

}  // namespace Varek::Controller::Novel
