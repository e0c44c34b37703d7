/*
 * Groups two lists of extras for navigator talks into one stored value: fade-outs and effects,
 * both matched to a story line by id.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::NavigatorTalk {

// Knows its line by navigatorTalkStoryMstId alone.
struct FadeOutNavigatorTalkStory {
  int navigatorTalkStoryMstId{};
  float waitTime{};      // seconds
  float durationTime{};  // seconds
  int easing{};

  RECORD(FadeOutNavigatorTalkStory, navigatorTalkStoryMstId, waitTime, durationTime, easing)
};

// Names the talk as well as the line, and the asset to show.
struct EffectNavigatorTalkStory {
  int navigatorTalkMstId{}, navigatorTalkStoryMstId{};
  std::string assetBundleName, resourceName;

  RECORD(EffectNavigatorTalkStory, navigatorTalkMstId, navigatorTalkStoryMstId, assetBundleName, resourceName)
};

struct NavigatorTalkConfigValue : StoredValueBase {
  std::vector<FadeOutNavigatorTalkStory> fadeOutNavigatorTalkStoryList;
  std::vector<EffectNavigatorTalkStory> effectNavigatorTalkStoryList;

  RECORD(NavigatorTalkConfigValue, fadeOutNavigatorTalkStoryList, effectNavigatorTalkStoryList)
};

}  // namespace Varek::Data::NavigatorTalk
