#pragma once
#include "game/model/gvg_event/GvgEventTopModel.h"

// What the league's screens are opened with.
namespace Varek::Controller::GvgEvent {

struct GvgEventInitialData {
  Ptr<Model::GvgEvent::GvgEventTopModel> gvgEventTopModel;
};

struct GvgEventMainBattleListInitialData : GvgEventInitialData {};
struct GvgEventRewardInitialData : GvgEventInitialData {};
struct GvgEventTitleInitialData : GvgEventInitialData {};

struct GvgEventRankingInitialData : GvgEventInitialData {
  Model::GvgEvent::GvgEventRankingTypeEnum rankingType = Model::GvgEvent::GvgEventRankingTypeEnum::Self;
  int topGvgTimeType{}, selfGvgTimeType{};  // the hour of each tab
  float anchoredPosition{};                 // of the list that is shown
};

}  // namespace Varek::Controller::GvgEvent
