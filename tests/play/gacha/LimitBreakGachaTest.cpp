#include "game/controller/gacha/GachaAnimationController.h"
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionController.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Controller::Gacha::LimitBreakGachaMaterialSelectionController;
using PickupType = GachaContext::LimitBreakGachaPickupType;
using Value = Data::Gacha::LimitBreakGachaSelectedCardValue;

constexpr int mirrorDoor = 10;
constexpr int fiddle = 102, staff = 108, ledger = 114, steward = 303;

// The player chooses three cards and draws for them.
struct LimitBreakGacha : PlayFixture {
  void Open(PickupType type, std::vector<int> pickups = {fiddle, staff, ledger, steward}) {
    LimitBreakGachaMaterialSelectionInitialData data{.gachaSeriesMstId = mirrorDoor, .pickupType = type};
    for (const int id : pickups)
      data.gachaPickupMstModelList.push_back(Model::Gacha::GachaPickupMstModel(
          MakePtr<Data::Mst::GachaPickupMstRecord>(Data::Mst::GachaPickupMstRecord{.objectId = id})));
    Start("LimitBreakGachaMaterialSelection", data);
  }
  static std::string Tile(int cardMstId) {
    int place = 0;
    for (const auto& tile : SceneObject::FindFirst<LimitBreakGachaMaterialSelectionMainView>()->GetCardViewList()) {
      if (tile->CardModel() && tile->CardModel()->CardMstId() == cardMstId)
        return fmt::format("cardPartsTileList#{}", place);
      place++;
    }
    ADD_FAILURE() << "No tile for card " << cardMstId;
    return "?";
  }
  static std::vector<int> Stored() {
    const auto value = Value::GetValue();
    const auto* ids = Value::GetAssociatedValue(value, mirrorDoor);
    return ids ? *ids : std::vector<int>();
  }
};

TEST_F(LimitBreakGacha, ThreeCardsAreChosen) {
  Open(PickupType::BothWeaponAndNightmare);
  Shot("the lists");
  Tap(Tile(fiddle));
  Tap(Tile(staff));
  Shot("two");
  Tap("tabs#2/offButton");
  Tap(Tile(steward));
  Shot("three");
  Tap("tabs#0/offButton");
  Tap(Tile(ledger));
  SeeText("cardSelectNumberText", "<color=#a54410>3</color>/3");
  Tap(Tile(staff));
  Tap(Tile(ledger));
  Tap("confirmButton");
  SeePopup("LimitBreakGachaSelectCardConfirmPopup");
  Shot("the question");
  Tap("okButton");
  SeeScreen("Mypage");
  EXPECT_EQ(Stored(), (std::vector{fiddle, steward, ledger}));
}

}  // namespace
}  // namespace Play
