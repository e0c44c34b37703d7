#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// What the raids' screens remember: GveStandByValue::GetValue<GveStandByValue>().
namespace Varek::Data::GveOutBattle {

// Where the way back from the raids' top leads.
struct GveTopConfigValue : StoredValueBase {
  NESTED_ENUM(FromScene, none, mypage, questMenu)
  FromScene fromScene = FromScene::mypage;

  RECORD(GveTopConfigValue, fromScene)
};

struct GveTopNavigatorValue : StoredValueBase {
  bool isFinishNavigator{};

  RECORD(GveTopNavigatorValue, isFinishNavigator)
};

struct GveStandByValue : StoredValueBase {
  int selectedDeckIndex{}, selectedDeckDataId{};

  RECORD(GveStandByValue, selectedDeckIndex, selectedDeckDataId)
};

}  // namespace Varek::Data::GveOutBattle
