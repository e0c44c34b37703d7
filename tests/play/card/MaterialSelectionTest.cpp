/*
 * Plays the screen on which cards and items are picked as material for merging into a base card or
 * breaking its limits. Own writes the player's cards, items and gold on the server and, where it
 * is used, runs before Open, which starts the scene for one page type and base. The tests then tap
 * tiles by their running index and read the choice back from the controller through Chosen. The
 * last test leaves the taps aside and checks the exp calculation against worked numbers.
 */
#include "game/controller/card/CardMaterialSelectionController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/model/user/UserModel.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Card::CardMaterialSelectionController;
using Data::Card::CardDataRecord;
using Data::Item::ItemDataRecord;
using Page = CardMaterialSelectionInitialData::PageType;
using Calc = CalcCardMergeUtil;

// These are master ids, which Chosen prints too. Own gives out card ids that also start at 101, so
// 101 is the whistle in a choice but the base card in Open.
constexpr int whistle = 101, fiddle = 102, knife = 109, hat = 201, whetstone = 401, smithsFavour = 419, tallTales = 433;

struct MaterialSelection : PlayFixture {
  // The player's only cards, with ids from 101 on; the first is the base.
  void Own(std::vector<CardDataRecord> cards, std::map<int, int> items, int gold = 1'000'000) {
    OnServer([=](Player& ann) mutable {
      for (int id = 101; auto& card : cards) {
        // GiveCard makes a new record from master id, level and limit breaks only, so the lock is
        // saved here and put back, and the id is set afterwards. A level below 1 becomes 1.
        const bool isProtect = card.isProtect;
        card = Standin::GiveCard(ann, card.cardMstId, std::max(card.level, 1), card.limitBreakCount);
        card.cardDataId = id++;
        card.isProtect = isProtect;
      }
      Standin::CardsOf(ann) = cards;
      Standin::ItemsOf(ann).clear();
      for (const auto [id, count] : items)
        Standin::ItemsOf(ann).push_back({.itemDataId = id, .itemMstId = id, .num = count});
      ann.One<Data::User::UserDataRecord>().money = gold;
    });
  }
  void Open(Page page, int base = 101) {
    Start("CardMaterialSelection", CardMaterialSelectionInitialData{.baseCardDataId = base, .pageType = page});
  }
  static std::string Tile(int index) {
    // Five tiles make a row, so index 45 is scroller#9/materialPartsViewList#0.
    return fmt::format("scroller#{}/materialPartsViewList#{}", index / 5, index % 5);
  }
  static std::string Item(int index) { return Tile(index) + "/materialItemView"; }
  static std::string Card(int index) { return Tile(index) + "/cardView"; }
  static std::string Chosen() {
    std::string text;
    for (const auto& entry :
         BaseController::GetController<CardMaterialSelectionController>("CardMaterialSelection")->Choice().Entries())
      text += entry->CardModel() ? fmt::format("{} ", entry->CardModel()->CardMstId())
                                 : fmt::format("{}x{} ", entry->ItemModel()->ItemMstId(), entry->SelectedItemCount());
    return text;
  }
};

TEST_F(MaterialSelection, ItemsAreCountedWithAPreviewAndStandInTheChoiceOnce) {
  Own({{.cardMstId = knife, .level = 18}, {.cardMstId = whistle}}, {{whetstone, 1200}, {tallTales, 7}, {402, 3}});
  Open(Page::MergeWeapon);
  SeeText(Item(0) + "/count", "x999+");
  Tap(Card(2));
  Tap(Item(1));
  Hold("plusButton", 1.5);
  SeeText("exchangeValueText", "7");
  SeeText("previewParts/questSkillParts/levelValue", "<color=#B42F00>4</color>");
  Tap("saleButton");
  // Tapping a chosen item opens its count again instead of adding a second entry, so six of the
  // seven books remain, still in second place.
  Tap(Item(1));
  Tap("minusButton");
  Tap("saleButton");
  EXPECT_EQ(Chosen(), "101 433x6 ");
  SeeText(Item(1) + "/itemSelectImage", "2");

  Tap(Item(0));
  Tap("allButton");
  SeeText("exchangeValueText", "2");  // 588 and 650 for two levels, less the whistle and the books
  EXPECT_FALSE(CanTap("plusButton"));
  PressBack();
  EXPECT_EQ(Chosen(), "101 433x6 ");
  Tap("confirmOffButton");
  Tap("cardMergeButton");
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
}

TEST_F(MaterialSelection, AnItemIsCountedWithoutItsPicture) {
  Own({{.cardMstId = knife}}, {{whetstone, 3}});
  server.faults.Add({.path = "/assetbundle/*item*", .times = Fault::Always, .httpStatus = 404});
  Open(Page::MergeWeapon);
  Tap(Item(0));
  Tap("plusButton");
  Tap("saleButton");
  EXPECT_EQ(Chosen(), "401x1 ");
}

TEST_F(MaterialSelection, TheAutomaticChoiceSparesWhatIsValuable) {
  Own({{.cardMstId = knife},
       {.cardMstId = knife},
       {.cardMstId = fiddle},
       {.cardMstId = whistle, .isProtect = true},
       {.cardMstId = whistle, .level = 2},
       {.cardMstId = 105},
       {.cardMstId = 103}},
      {{whetstone, 4}, {tallTales, 7}});
  Open(Page::MergeWeapon);
  Tap("recommendButton");
  // Spared are the copy of the base, the fiddle, the locked whistle, the whistle at level 2 and
  // the books. The four whetstones count as one entry, hence 3 of 20 below.
  EXPECT_EQ(Chosen(), "401x4 103 105 ");
  SeeText("headerParts/materialCountValueText", "3/20");
  Tap("sortingButton");
  Tap("sortOptionButtonList/buttons#2");
  Tap("okButton");
  EXPECT_EQ(Chosen(), "401x4 103 105 ");
  Tap("refineButton");
  Tap("attributeParts/buttons#0");
  Tap("okButton");
  EXPECT_EQ(Chosen(), "103 ") << "a filter drops what it hides";

  Tap(Card(0));
  Tap("cardMergeButton");
  SeeWords("rarity S or higher");
  Tap("cancelBtn");
  Tap(Card(2));
  Tap("cardMergeButton");
  SeeWords("could be used for a Limit Break");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
}

TEST_F(MaterialSelection, TheAutomaticChoiceTakesAsManyWeaponsAsTheHighestLevelNeeds) {
  constexpr int pole = 115, watch = 105;
  std::vector<CardDataRecord> cards(13, {.cardMstId = watch});
  cards[0] = {.cardMstId = pole, .level = 39};
  Own(cards, {});
  Open(Page::MergeWeapon);
  Tap("recommendButton");
  // Twelve watches are there and twenty entries would fit, so it is the exp needed that stops the
  // choice at nine.
  SeeText("headerParts/materialCountValueText", "9/20");
  const auto& choice =
      BaseController::GetController<CardMaterialSelectionController>("CardMaterialSelection")->Choice();
  EXPECT_GE(choice.Preview().additionalExp, Calc::GetMaxLevelExp(choice.Base()));
}

TEST_F(MaterialSelection, AFilterThatHidesAllIsNoLackOfMaterials) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}}, {});
  Open(Page::MergeWeapon);
  Tap("refineButton");
  Tap("attributeParts/buttons#0");
  Tap("okButton");
  SeeText("noDataText", "There is nothing to show.");
}

TEST_F(MaterialSelection, AtTheHighestLevelTheAutomaticChoiceTakesOneCard) {
  Own({{.cardMstId = whistle, .level = 40}, {.cardMstId = 103}, {.cardMstId = 103}, {.cardMstId = knife}}, {});
  Open(Page::MergeWeapon);
  Tap("recommendButton");
  EXPECT_EQ(Chosen(), "109 ");
}

TEST_F(MaterialSelection, TwentyEntriesAreTheMostAndGoldMustSuffice) {
  std::vector<CardDataRecord> cards(23, {.cardMstId = hat});
  Own(cards, {{434, 1}}, 1'000);
  Open(Page::MergeProtector);
  Tap("recommendButton");
  // One of the 23 hats is the base, which leaves 22; the limit stops at 20, and the item tapped
  // next is ignored without a popup.
  SeeText("headerParts/materialCountValueText", "20/20");
  Tap(Item(0));
  SeeNoPopup();
  Tap("cardMergeButton");
  SeeText("descriptionText", "Not enough gold.");
  Tap("okBtn");
  EXPECT_EQ(Chosen(), "");
}

TEST_F(MaterialSelection, ALimitBreakEndsAtFour) {
  Own({{.cardMstId = knife, .limitBreakCount = 1},
       {.cardMstId = knife, .limitBreakCount = 2},
       {.cardMstId = knife, .isProtect = true},
       {.cardMstId = whistle}},
      {{whetstone, 4}, {415, 10}, {417, 1}, {smithsFavour, 1}});
  Open(Page::LimitBreakWeapon);
  SeeNo(Tile(4));
  Tap(Card(3));
  SeeWords("It is locked");
  Tap("okBtn");
  Tap(Item(0));
  // The base has one limit break, so three of the four are left: allButton takes three items,
  // minusButton leaves two, and the copy becomes the last entry. The warning about the copy does
  // not keep it out, but the other item tapped after it is turned away silently.
  Tap("allButton");
  SeeText("LimitBreakMaterialItemSelectPopup/footerLimitBreakParts/costMoneyValue", "<color=#B42F00FF>15,000</color>");
  Tap("minusButton");
  Tap("saleButton");
  Tap(Card(2));
  SeeWords("more Limit Break materials than needed");
  Tap("okBtn");
  Tap(Item(1));
  SeeNoPopup();
  EXPECT_EQ(Chosen(), "415x2 109 ");
  Tap("cardMergeButton");
  SeeWords("have been limit broken");
}

// The list used to start again from its top.
TEST_F(MaterialSelection, ACardThatIsLockedInItsDetailsIsRefusedWhereItStands) {
  Own(std::vector<CardDataRecord>(50, {.cardMstId = knife}), {});
  Open(Page::MergeWeapon);
  const auto list = ObjectAt("materialViewList")->GetComponent<MaterialViewList>();
  Hold(Card(45));
  SeeScreen("CardDetail");
  const float place = list->scroller->Offset();
  Tap("lockIconOpenButton");
  PressBack();
  SeeScreen("CardMaterialSelection");
  // Without this the equal offsets below would prove nothing, as a list that had not scrolled
  // would pass too.
  EXPECT_GT(place, 0);
  EXPECT_EQ(list->scroller->Offset(), place);
  Tap(Card(45));
  SeeWords("It is locked");
}

TEST_F(MaterialSelection, AMissingBaseLeadsHome) {
  Open(Page::MergeWeapon, 9999);
  SeeWords("Returning to the home screen.");
  Tap("okBtn");
  SeeScreen("Mypage");
}

TEST_F(MaterialSelection, TheCardsMayFailToLoad) {
  FailEachCall([&] { Open(Page::MergeArt, 22); }, "/api/card_info/*");
}

TEST_F(MaterialSelection, TheItemsMayFailToLoad) {
  FailEachCall([&] { Open(Page::MergeArt, 22); }, "/api/item/*");
}

TEST_F(MaterialSelection, ThePreviewFollowsTheTables) {
  Own({{.cardMstId = knife}, {.cardMstId = knife, .level = 3}, {.cardMstId = knife, .level = 20}}, {{whetstone, 9}});
  Open(Page::MergeWeapon);
  const CardModels cards = CardModelRepository::GetCardModelItrByCardDataIdList({101, 102, 103});
  const CardModel &base = *cards[0], &grown = *cards[2];
  const auto copy = CardPreMergeDataModelRepository::CreateCardPreMergeDataModel(base, std::vector{102});
  // The material is at level 3, and half of the 16 and 24 exp spent on its two levels counts,
  // which is 20 on top of the rarity coefficient. The factor of 1.75 comes before the rounding up.
  EXPECT_EQ(copy.additionalExp, std::ceil(1.75 * (Calc::GetCardRarityCoefficient(1) + (16 + 24) / 2)));
  EXPECT_EQ(copy.questSkillExp, 18);  // 10 × 1.75

  // Each row gives the exp added, the levels gained, the exp left over and the cost of the next
  // level. 50 pays 16 and 24 for two levels, keeps 10 and faces 36; INT_MAX ends after 19 levels,
  // at level 20, with nothing left or due.
  const std::array<int, 4> levelUps[] = {{15, 0, 15, 16}, {16, 1, 0, 24}, {50, 2, 10, 36}, {INT_MAX, 19, 0, 0}};
  for (const auto& [exp, levels, left, next] : levelUps) {
    const auto up = Calc::CalcMergeLevelUp(base, exp);
    EXPECT_EQ((std::array{up.upLevel, up.exp, up.levelupExp}), (std::array{levels, left, next})) << exp;
  }
  EXPECT_EQ(Calc::CalcMergeLevelUp(grown, 5000).upLevel, 0);
  EXPECT_EQ(Calc::GetMaxLevelExp(grown), 0);
  // The first two skill levels cost 100 and 200, so 320 reaches level 3 with 20 left; at the
  // highest level the surplus is dropped.
  for (const auto [exp, level, left] : {std::array{99, 1, 99}, {320, 3, 20}, {INT_MAX, base.QuestSkillMaxLevel(), 0}}) {
    const auto skill = Calc::AddSkillExp(base, exp, Calc::CalcSkillType::Quest);
    EXPECT_EQ(std::pair(skill.level, skill.exp), std::pair(level, left)) << exp;
  }
  // The share is that of the current level: 200 is 100 for the first level and half of the 200 for
  // the second, so 50; 300 completes both and starts again at 0; 1000 is 100, 200, 300 and 400,
  // which completes level 5.
  for (const auto [total, percent] : {std::pair{0, 0}, {53, 53}, {200, 50}, {300, 0}, {1000, 100}})
    EXPECT_EQ(Calc::GetSkillExpPercent(total, 5), percent) << total;
}

}  // namespace
}  // namespace Play
