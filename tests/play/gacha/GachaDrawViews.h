/*
 * Puts single views of the gacha on a plain page and feeds them models built from a few records. A
 * test changes master, draw, counts or rest, and then Draw, Counts and Series turn their present
 * values into models. SetUp has to run first, since Series needs masters and Put needs the page.
 * Taps on a view reach the listener on the front object.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "tests/play/gacha/GachaListener.h"

namespace Play {

// Views of the gacha without its own screen. A series of one draw, until a test says
// otherwise.
struct GachaDrawViews : PlayFixture {
  using GachaSeriesMstRecord = Data::Mst::GachaSeriesMstRecord;
  using GachaMstRecord = Data::Mst::GachaMstRecord;
  using GachaSeriesData = Model::Gacha::GachaSeriesData;

  // The series, its draw and its counts share the id 700, which ties them together.
  GachaSeriesMstRecord master{.gachaSeriesMstId = 700, .gachaGroupId = 3, .name = "The Cellar Door"};
  GachaMstRecord draw{
      .gachaMstId = 700, .gachaSeriesMstId = 700, .gachaType = 1, .repeatCount = 11, .payType = 1, .price = 3000};
  GachaDataRecord counts{.gachaMstId = 700, .gachaSeriesMstId = 700, .gachaType = 1};
  // Whatever a test sets here goes into Series, except the models of series, draw and counts,
  // which are filled in there.
  GachaSeriesData rest;
  Ptr<GachaMstContainer> masters;
  Ref<GachaListener> screen;
  Ref<SceneObject> page;

  void SetUp() override {
    Start("QuestMenu");
    masters = MakePtr<GachaMstContainer>(GachaMstContainer::Jobs());
    SceneObject& front = BaseController::Instance()->GetObject();
    screen = front.AddComponent<GachaListener>();
    page = SceneObject::Create("page", &front);
    page->GetTransform().Stretch();
    page->AddComponent<Image>()->SetColor(Color::FromBytes(40, 26, 20));
  }

  // The row is taken by value, so a model keeps the values it was made with when the test changes
  // its records later.
  template <class Model>
  static Model ModelOf(typename Model::RecordClass row) {
    return Model(MakePtr<typename Model::RecordClass>(std::move(row)));
  }
  GachaMstModel Draw() const { return ModelOf<GachaMstModel>(draw); }
  Ptr<GachaDataModel> Counts() const { return MakePtr<GachaDataModel>(counts); }
  Ptr<GachaSeriesModel> Series() const {
    GachaSeriesData data = rest;
    data.gachaSeriesMstModel = ModelOf<GachaSeriesMstModel>(master);
    data.gachaMstModelList = {Draw()};
    data.gachaDataModelList = {Counts()};
    return MakePtr<GachaSeriesModel>(std::move(data), Data::Gacha::LimitBreakGachaSelectedCardValue(), *masters);
  }

  // What comes with the draw.
  void GiveBonuses(int count) {
    std::vector<Data::Mst::GachaBonusMstRecord> rows;
    // The ids start at 1 on every call, and the objects alternate: ids 1, 2 and 3 give objects 2,
    // 1 and 2.
    for (int id = 1; id <= count; id++)
      rows.push_back({.gachaBonusMstId = id, .gachaMstId = 700, .objectType = 1, .objectId = 1 + id % 2, .num = id});
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
    // Built anew after the rows are stored, so that the container handed to later models and
    // popups knows the bonuses.
    masters = MakePtr<GachaMstContainer>(GachaMstContainer::Jobs());
  }
  // The name becomes the first part of the paths by which tests find the view's parts, such as
  // "loop/countText", so it should be unique on the page.
  template <class View>
  Ref<View> Put(const std::string& name, Vector2 place) {
    const auto view = SceneObject::Create(name, page.Get())->AddComponent<View>();
    view->GetObject().GetTransform().SetAnchoredPosition(place);
    return view;
  }
};

}  // namespace Play
