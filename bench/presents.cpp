/*
 * Measures two long lists: a present box that is filtered and shows a page, and an item list whose
 * rows are measured before they are shown. FillTables stores the masters and holdings they draw
 * on, and is handed to RunWithTables by main. Both benchmarks share one LongLists component,
 * opened on a null device at first use, and each ends a round with a frame so that the views do
 * their work.
 */
#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "game/controller/present_box/PresentBoxControllerExtension.h"
#include "game/view/item/ItemButtonView.h"
#include "game/view/present_box/PresentBoxMainView.h"

// A present box and an item list that nobody has emptied for years.
namespace Varek {

constexpr int cardMasterCount = 10'000, presentCount = 1'000, itemCount = 500;

// Supplies the item list with its rows. heights and items run in parallel, one entry per row in
// the same order, so they have to be filled together before the list asks for anything.
class LongLists : public Component, public IListSource {
 public:
  int CellCount(ListView&) override { return static_cast<int>(heights.size()); }
  float CellSize(ListView&, int index) override { return heights[index]; }
  Ref<SceneObject> CellAt(ListView& list, int index) override {
    const auto row = list.TakeCell<ItemButtonView>(itemRow);
    row->Setup(*items[index]);
    return &row->GetObject();
  }

  WIRED(View::PresentBox::PresentBoxMainView, box);
  WIRED(ListView, itemList);
  WIRED_TEMPLATE(ItemButtonView, itemRow);
  std::vector<Ptr<ItemModel>> items;
  std::vector<float> heights;
};

static void FillTables() {
  std::vector<Data::Mst::CardMstRecord> cards;
  std::vector<Data::Mst::ItemMstRecord> items(itemCount);
  std::vector<Data::Item::ItemDataRecord> holdings;
  for (int id = 1; id <= cardMasterCount; id++) {
    cards.push_back({.cardMstId = id, .name = fmt::format("Weapon number {}", id), .cardType = 1});
    // Rarities go round from 3 to 6: card 3 has 6 and card 4 has 3 again.
    cards.back().rarity = 3 + id % 4;
  }
  for (int id = 1; id <= itemCount; id++) {
    items[id - 1].itemMstId = id;
    items[id - 1].name = fmt::format("Item number {}", id);
    // The number makes every description different, so no measured text can stand in for another.
    items[id - 1].description = fmt::format("Tastes of smoke and good decisions, and restores {} stamina at once.", id);
    items[id - 1].endTime = DateTime(2099, 1, 1);
    holdings.push_back({.itemDataId = id, .itemMstId = id, .num = id});
  }
  Rdb::Instance().RegistrationDataAtLocalDB(cards);
  Rdb::Instance().RegistrationDataAtLocalDB(items);
  Rdb::Instance().RegistrationDataAtLocalDB(holdings);
}

static Ref<LongLists> OpenLists() {
  // The device has to be open before the stage, and the stage before the lists are created on it.
  RenderDevice::Open({.kind = RenderDevice::Kind::Null, .width = 750, .height = 1334});
  Stage::Open();
  const auto lists = SceneObject::Create("Lists")->AddComponent<LongLists>();
  for (SceneObject* part : {&lists->box->GetObject(), &lists->itemList->GetObject()})
    part->GetTransform().SetSize({750, 1334});
  return lists;
}

static LongLists& Lists() {
  // Opened by the first caller and kept, so the reference and the source given to the list stay
  // valid between rounds.
  static const Ref<LongLists> lists = OpenLists();
  return *lists;
}

static void FilterPresentsAndShowAPage(benchmark::State& state) {
  std::vector<Data::PresentBox::PresentBoxDataRecord> records;
  // The master id jumps about: present 1 gets 7,920 and present 2 gets 5,839. Because 7,919 shares
  // no factor with 10,000, none of the 1,000 presents repeats a card.
  for (int id = 1; id <= presentCount; id++)
    records.push_back({{}, id, 2, id * 7919 % cardMasterCount + 1, 0, 1, "Hello"});
  const Presents presents = PresentBoxDataModelRepository::GetByRecord(records);
  // Opens the lists before the loop, so that the first round doesn't pay for it.
  Lists();
  for (auto _ : state) {
    PresentBoxControllerExtension filter;
    filter.presentBoxRefineDic.Set(PresentBoxRefineType::weaponS).Set(PresentBoxRefineType::item);
    PresentPages pages;
    pages.Set(filter.GetRefinedList(presents));
    Lists().box->ShowPage(pages, [](auto& row, const auto& present) { row.SetUI(present, {}); });
    Frame::Step(0);
  }
  // A filter that lets nothing through would be fast, so a card has to be there at the end.
  if (!Lists().box->GetComponentInChildren<CardView>()) state.SkipWithError("no present is shown");
}
BENCHMARK(FilterPresentsAndShowAPage)->Unit(benchmark::kMillisecond);

static void MeasureAndShowItems(benchmark::State& state) {
  LongLists& lists = Lists();
  for (auto _ : state) {
    lists.items = ItemModelRepository::GetHoldAll();
    lists.heights.clear();
    // Heights are worked out with the row template itself, without creating a row for each item.
    for (const auto& item : lists.items) lists.heights.push_back(lists.itemRow->GetLayoutHeight(*item));
    // Comes after the heights, since the list takes its count and sizes from them.
    lists.itemList->SetSource(&lists);
    Frame::Step(0);
  }
  if (lists.items.size() != itemCount) state.SkipWithError("items are missing");
}
// Once only: texts that have been measured are remembered.
BENCHMARK(MeasureAndShowItems)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace Varek

int main(int count, char** arguments) { Varek::RunWithTables(count, arguments, Varek::FillTables); }
