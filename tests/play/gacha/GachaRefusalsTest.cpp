/*
 * Opens the popups that stand between a player and a draw, one at a time, and checks their words,
 * which buttons can be touched and which event a touch sends. They are shown through the
 * controller on screen, so they take their data just as the caller packs it. Cases change the
 * inherited draw and counts first and only then ask Series() and Draw() for models. The screen
 * keeps the last event it was sent, and the popup stays open after it, which is why the cases go
 * on to touch cancel.
 */
#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/gacha/GachaRefusePopupView.h"
#include "game/view/gacha/pickup/GachaCardDetailPopups.h"
#include "game/view/gacha/step_up/GachaStepupLapBonusSelectPopup.h"
#include "tests/play/gacha/GachaDrawViews.h"

namespace Play {
namespace {

struct GachaRefusals : GachaDrawViews {
  // Shows a popup by name from the gacha's own resource folder, waits for it and lets time pass
  // before the caller touches anything. Closing it is left to the caller.
  void Open(const char* name, const BaseInitialData& data) {
    BaseController::Instance()->OnShowPopup(name, data, {}, GachaDefine::GachaPopupResourcesPath);
    SeePopup(name);
    Pass(1);
  }
};

TEST_F(GachaRefusals, LeadToWhereMoreCanBeHad) {
  // The doubled backslash puts a backslash and the letter n into the notice, not a line break.
  master.noticeMessage = "What comes out of a door\\nstays out.";
  const struct {
    const char *name, *words, *held;
    bool isTicket, isRefused;
    const char *button, *event;
  } cases[] = {{"crystals", "Not enough Magic Crystals.\nGo to the shop?", "300", false, true, "okButton",
                "OnGachaShopOkButtonClick"},
               {"shop", "Go to the shop?", "300", false, false, "okButton", "OnGachaShopOkButtonClick"},
               {"tickets", "You still need: ", "2", true, true, "medalTradeButton", "OnGachaMedalTradeButtonClick"}};
  // A case pairs what the player holds with a higher price: 300 crystals against 3000, or 2
  // tickets against 10. The shop case holds the same 300 but is a plain question, not a refusal.
  for (const auto& [name, words, held, isTicket, isRefused, button, event] : cases) {
    SCOPED_TRACE(name);
    draw.gachaType = counts.gachaType = isTicket ? 2 : 1;
    draw.payType = isTicket ? 3 : 1;
    draw.payItemId = isTicket ? 201 : 0;
    draw.price = isTicket ? 10 : 3000;
    GachaRefusePopupView::InitialData data(isTicket ? 2 : 300, isRefused, Series(), masters, {}, {});
    // Only a refusal is given the draw and its price. The plain question goes without them, and
    // medalInfoText has to stay hidden there.
    if (isRefused) {
      data.gachaMstModel = Draw();
      data.price = draw.price;
    }
    Open(GachaDefine::GachaRefusePopupPopupName, data);
    SeeWords(words);
    SeeWords(held);
    EXPECT_EQ(IsShown("medalInfoText"), isRefused);
    // Tickets cannot be bought in the crystal shop, so OK is dead for them and the way on is
    // medalTradeButton.
    EXPECT_EQ(CanTap("okButton"), !isTicket);
    Shot(name);
    Tap(button);
    EXPECT_EQ(screen->last, event);
    Tap("cancelBtn");
    SeeNoPopup();
  }
}

TEST_F(GachaRefusals, ALimitBreakDrawNeedsItsCardsAndShowsThem) {
  // Empty data is enough for the warning, as it speaks of cards that have not been chosen.
  Open(GachaDefine::LimitBreakGachaWarningPopupName, {});
  SeeWords("Choose 3 pieces of gear");
  Shot("no cards");
  Tap("closeButton");
  SeeNoPopup();

  draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::LimitBreak);
  Data::Gacha::LimitBreakGachaSelectedCardValue cards;
  cards.selectedCardDictionary[700] = {110, 111, 305};
  LimitBreakGachaConfirmPopupView::InitialData data;
  data.gachaSeriesModel = Series();
  // The popup data has no cards of its own here: they travel inside the series model and must be
  // set before the popup opens.
  data.gachaSeriesModel->SetLimitBreakAssociatedCardModels(cards);
  data.gachaMstModel = Draw();
  data.price = draw.price;
  data.currentAmount = 5000;
  data.gachaMstContainer = masters;
  Open(GachaDefine::LimitBreakGachaConfirmOKPopupName, data);
  // Views are counted from zero, so #1 is the second card given above, 111.
  SeeText("selectCardViews#1/cardTitleText", "Carpenter's Hammer");
  SeeWords("2,000");
  Shot("three cards");
  Tap("okButton");
  EXPECT_EQ(screen->last, "OnLimitBreakGachaButtonConfirmClick");
  Tap("cancelBtn");
  SeeNoPopup();

  Open(GachaDefine::GachaPromotionPopupName, GachaPromotionPopupParts::InitData());
  Shot("promotion");
  Tap("promotionUrlButton");
  EXPECT_EQ(screen->last, "OnOpenPromotionUrl");
}

TEST_F(GachaRefusals, OneBonusIsChosenAmongThoseOfUse) {
  draw.isGachaCountBonus = true;
  const auto bonus = [](int id, const char* name) {
    return MakePtr<const GachaCountBonusMstModel>(ModelOf<GachaCountBonusMstModel>(
        {.gachaCountBonusMstId = id, .gachaMstId = 700, .count = 1, .description = "It hums at night.", .name = name}));
  };
  GachaStepupLapBonusSelectPopup::InitData data;
  data.gachaMstContainer = masters;
  data.gachaSeriesModel = Series();
  data.bonusMstModelList = {bonus(9001, "One"), bonus(9002, "Two")};
  Open("GachaStepupLapBonusSelectPopup", data);
  const auto popup = ObjectAt("GachaStepupLapBonusSelectPopup")->GetComponent<GachaStepupLapBonusSelectPopup>();
  // With two bonuses to choose from nothing is chosen beforehand, so OK has to wait.
  EXPECT_FALSE(CanTap("okButton"));
  Tap("content#0/selectButton");
  // The second touch moves the choice instead of adding to it: 9001 is dropped and 9002 remains.
  Tap("content#1/selectButton");
  // An assertion that stops the test, because the next line goes through the pointer.
  ASSERT_TRUE(popup->SelectBonusMstModel());
  EXPECT_EQ(popup->SelectBonusMstModel()->BonusMstId(), 9002);
  Shot("choice of a bonus");
  Tap("okButton");
  EXPECT_EQ(screen->last, "OnGachaStepupLapBonusSelectionOkButtonClick");
  Tap("content#1/selectButton");
  EXPECT_FALSE(CanTap("okButton")) << "a second touch lets go of it";
  Tap("cancelBtn");
  SeeNoPopup();

  // Leaves 9001 alone in the list. OK works now without a touch, since there is nothing to decide.
  data.bonusMstModelList.pop_back();
  Open("GachaStepupLapBonusSelectPopup", data);
  EXPECT_TRUE(CanTap("okButton")) << "there is only one";
}

TEST_F(GachaRefusals, FeaturedCardsShowWhatTheyAre) {
  // This is a copy of the record, so the scale of 80 belongs to this job alone and the repository
  // keeps its own.
  auto master = *CharacterMstModelRepository::GetByCharacterMstId(5);
  master.scale = 80;
  const auto job = MakePtr<CharacterModel>(CharacterMstModel(MakePtr<const Data::Mst::CharacterMstRecord>(master)));
  Open(GachaDefine::GachaCardDetailPopupName,
       View::Gacha::GachaCardDetailPopupData{CardModelRepository::GetCardModel(111), job});
  Pass(2);
  SeeWords(job->Name());
  Shot("the job of a weapon");
  const auto size = [&] { return ObjectAt("characterAvatar")->GetTransform().Scale().x; };
  const float first = size();
  Tap("changeCardButton");
  SeeWords("Carpenter's Hammer");
  Shot("a weapon");
  Tap("changeCharacterButton");
  EXPECT_TRUE(IsShown("characterNameValue"));
  Pass(2);
  // The avatar was left for the weapon and shown again. A scale applied on top of the earlier one
  // would give another size here.
  EXPECT_EQ(size(), first);
  Tap("okBtn");
  SeeNoPopup();
  Open(GachaDefine::GachaArtDetailPopupName,
       View::Gacha::GachaArtDetailPopupData{CardModelRepository::GetCardModel(305)});
  Pass(2);
  Shot("a nightmare");
}

}  // namespace
}  // namespace Play
