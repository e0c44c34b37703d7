/*
 * Opens two exchange screens directly, with rows put into the local database, and checks the list
 * and the arithmetic of a popup. The popup is defined here and asked for through the screen's
 * event handler.
 */
#include "common/data/Rdb.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/medal_trade/MedalTradeBaseController.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/popup/PopupView.h"
#include "standin/card/Growth.h"
#include "tests/play/PlayFixture.h"

// Nothing in the game leads to these screens: the rows have no button, and the popups are others' to add.
namespace Play {
namespace {

using namespace Controller::MedalTrade;
using EventHandler::Common::CurrentScreen;
using View::MedalTrade::CardParts;
using View::MedalTrade::ItemParts;

struct TradePopup : PopupView {
  WIRED(CardParts, itemParts);
};
// The last part of the path is the name by which OnShowPopup() asks for it below.
PREFAB("Popup/MedalTradeCard/TradePopup", TradePopup);
SCENE("MedalTradeCard", MedalTradeCardController);
SCENE("MedalTradeItem", MedalTradeItemController);

struct CategoryScreens : PlayFixture {};

TEST_F(CategoryScreens, ListOneKindOfGoodsAndCountWhatIsLeftOfTheMedals) {
  OnServer([](Player& ann) { Standin::GiveObject(ann, 1, 3, 50); });
  Start();
  std::vector<Data::Mst::MedalTradeMstRecord> rows;
  // Each row has a series of its own, so a screen that shows one row has left out the other two.
  for (int id = 1; id <= 3; id++)
    rows.push_back({.medalTradeMstId = id,
                    .name = "A Card",
                    .objectType = id == 3 ? 6 : 12,
                    .medalTradeSeriesMstId = id,
                    .medalNum = 20,
                    .maxTradeCount = 3});
  Rdb::Instance().RegistrationDataAtLocalDB(rows);
  CurrentScreen::GoTo("MedalTradeItem", MedalTradeBaseController::InitialData1{1});
  SeeScreen("MedalTradeItem");
  EXPECT_EQ(CountRows("mainButtonScrollViewObj"), 1);
  CurrentScreen::GoTo("MedalTradeCard", MedalTradeBaseController::InitialData1{2});
  SeeScreen("MedalTradeCard");
  EXPECT_EQ(CountRows("mainButtonScrollViewObj"), 1);

  const auto row = SceneObject::FindFirst<CardParts>();
  EXPECT_EQ(row->ItemMstId(), 2);
  // Sent as an event because no button leads there; the popup takes its goods from the row that is
  // handed over.
  CurrentScreen::Send<IMedalTradeEventHandler>([&](auto& screen) { screen.OnShowPopup("TradePopup", row); });
  SeePopup("TradePopup");
  SeeText("itemParts/countNumText", "1");
  // One piece at 20 leaves 33, so 53 medals are held: the 50 given above and 3 more.
  SeeText("itemParts/afterNumText", "33");
  Tap("itemParts/allButton");
  Tap("itemParts/increaseButton");
  // The count is now three, the most that the row allows: 53 - 3 * 20 = -7. It isn't held back by
  // what the player owns.
  SeeText("itemParts/afterNumText", "-7");
  // Three taps lead from three to zero, and the fourth must not go below it.
  for (int i = 0; i < 4; i++) Tap("itemParts/decreaseButton");
  SeeText("itemParts/countNumText", "0");
}

}  // namespace
}  // namespace Play
