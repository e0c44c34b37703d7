/*
 * Tries the filter, the sorting and the number type of card lists on a small screen made for it.
 * SettingsScreen loads the settings of a page and a kind, makes one card per master of that kind,
 * filters and sorts them and fills the grid; a change of the settings calls Fill() again. Tests
 * work the popups by object names and mostly read the outcome from shown or from the settings. A
 * login builds the screen anew, so the fixture has to fetch it again afterwards.
 */
#include <set>

#include "common/data/Rdb.h"
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/card/CardListSettings.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginSequence.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/unseen/CardSortFilter.h"
#include "game/view/card/CardViewList.h"
#include "game/view/card_list/refine/CardRefinePopupParts.h"
#include "game/view/card_list/refine/SingleChoiceRefinePopup.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Page = CardPageType;
using Kind = CollectionObjectType;
using namespace View::CardList;

// Lists one of each sample card of a kind.
class SettingsScreen : public BaseController {
 public:
  WIRED(CardSaleHeaderParts, header);
  WIRED(CardViewList, grid);
  WIRED_SELF(CardListSettings, settings);
  WIRED_SELF(CardListControllerExtension, cardList);
  CardModels shown;

  void Open(Page page, Kind kind) {
    settings->Attach(header, [this](CardListSettings::Change) { Fill(); });
    settings->Load(page, kind);
    Fill();
  }
  void Fill() {
    CardModels cards;
    for (const auto& master : CardMstModelRepository::GetAll())
      if (master->cardType == static_cast<int>(settings->GetObjectType()))
        cards.push_back(CardModelRepository::MakeCardModel(master->cardMstId));
    // The filter runs first and sorting gets the cards it left. Both read the same Current(), so a
    // refill needs no arguments.
    shown = cardList->SortingCardModelList(cardList->RefineCardList(cards, settings->Current()), settings->Current());
    cardList->SetCardList(grid, shown, CardView::Type::CardSale, settings->Current().cardNumberViewType);
  }
};
SCENE("ListSettings", SettingsScreen);

struct CardListSettingsWalk : PlayFixture {
  void Open(Page page, Kind kind = Kind::Weapon) {
    if (!screen) Start("ListSettings");
    screen = BaseController::GetController<SettingsScreen>("ListSettings");
    screen->Open(page, kind);
  }
  // Goes through a login, because card texts change with the language. The new language and its
  // boot texts come first, then the local database files are deleted so that they are loaded
  // afresh, and destination makes the login end on this scene again.
  void ChangeLanguage(LanguageType language) {
    LocalizationManager::SetLanguage(language);
    LocalizationManager::LoadTranslateBootDB();
    Rdb::Instance().DeleteAllLocalDBFile(Rdb::IgnoreExtensionList());
    Controller::Login::LoginSequence::destination = {"ListSettings"};
    screen->OnTransitionSceneStart(SceneType::Login);
    Tap("topStartParts");
    SeeScreen("ListSettings");
    screen = BaseController::GetController<SettingsScreen>("ListSettings");
  }
  static std::string Choice(const std::string& row, int index) { return fmt::format("{}/buttons#{}", row, index); }
  bool IsOn(const std::string& row, int index) { return IsShown(Choice(row, index) + "/chosenImage"); }
  Ref<CardRefinePopupParts> Popup() { return screen->GetCurrentPopupView<CardRefinePopupParts>(); }
  // Joined in list order, so one comparison checks filter and sorting together.
  std::string Names() {
    std::string names;
    for (const auto& card : screen->shown) names += card->Name() + "; ";
    return names;
  }

  Ref<SettingsScreen> screen;
};

TEST_F(CardListSettingsWalk, WhatIsConfirmedShowsAndOutlastsARestart) {
  // What is confirmed in this block has to be stored, since the checks after it belong to a later
  // run of the game.
  EarlierRun([&] {
    Open(Page::Sale);
    Tap("refineButton");
    Tap(Choice("attributeParts", 0));
    Type("freeWord/inputField", "Courage(1)");
    SeeWords("Courage　(1) ");
    Tap("okButton");
    SeeNoPopup();
    Tap("sortingButton");
    Tap(Choice("sortOptionButtonList", 2));
    Tap(Choice("sortOrderButtonList", 0));
    Tap("okButton");
    Tap("numberValueChangeButton");
    Tap(Choice("numberValueButtonList", 2));
    TapAndGoOn("okButton");
    SeeNoPopup();
  });
  Open(Page::Sale);
  EXPECT_EQ(Names(), "Bread Knife; Household Accounts; ");
  SeeText("sortingButton", "Rarity | ▲");
  EXPECT_EQ(screen->settings->Current().cardNumberViewType, CardNumberViewType::Cost);
  EXPECT_TRUE(ObjectAt("refineButtonToggle")->GetComponent<Image>()->IsEnabled());

  Tap("refineButton");
  // Reset acts on the popup's own copy. Left with PressBack(), it is dropped and the first
  // attribute is still on; followed by okButton, it is stored and the whole list returns.
  Tap("resetButton");
  PressBack();
  Tap("refineButton");
  EXPECT_TRUE(IsOn("attributeParts", 0)) << "closing stores nothing";
  Tap("resetButton");
  Tap("okButton");
  EXPECT_FALSE(ObjectAt("refineButtonToggle")->GetComponent<Image>()->IsEnabled());
  EXPECT_GE(screen->shown.size(), 16u);
}

TEST_F(CardListSettingsWalk, EachListOffersTheOrderThatItBeginsWith) {
  for (const auto kind : {Kind::Weapon, Kind::Protector, Kind::NightMare, Kind::Material, Kind::RecycleGacha,
                          Kind::LimitBreakGachaWeapon, Kind::LimitBreakGachaNightmare}) {
    Open(Page::LimitBreakGacha, kind);
    Tap("sortingButton");
    // Nothing has been chosen for these lists, so button 0 is lit by the default alone. A default
    // that its popup did not offer would light no button.
    EXPECT_TRUE(IsOn("sortOptionButtonList", 0)) << static_cast<int>(kind);
    PressBack();
  }
}

TEST_F(CardListSettingsWalk, EachListOffersItsOwnCriteria) {
  const std::string skills = "weponQuestSkill weponFrontSkill weponAutoSkill weponLimitBreakSkill ";
  // Page and kind decide together. For weapons, Sale has a lock row, MergeMaterial has
  // materialCardButton, specialEffect and infiniteEvolution instead, and
  // SurplusEquipmentRecyclSelection drops both rarity and lock.
  const std::tuple<Page, Kind, std::string> cases[] = {
      {Page::Sale, Kind::Weapon, "attribute weponType rarity lock " + skills},
      {Page::MergeMaterial, Kind::Weapon,
       "materialCardButton attribute weponType rarity specialEffect infiniteEvolution " + skills},
      {Page::SurplusEquipmentRecyclSelection, Kind::Weapon, "attribute weponType " + skills},
      {Page::MergeMaterial, Kind::Protector,
       "materialCardButton protectorType rarity protectorAnniversary protectorAttribute protectorWeponType "
       "protectorSetEffectType "},
      {Page::LimitBreakBase, Kind::NightMare, "limitBreakSameArtOnly attribute rarity lock "},
      {Page::Collection, Kind::NightMare, "acquired attribute rarity "},
      {Page::StorageSell, Kind::Material, "rarity materialType lock "}};
  for (const auto& [page, kind, expected] : cases) {
    Open(page, kind);
    Tap("refineButton");
    std::string offered;
    // Hidden rows are passed over and the suffix is cut off, so attributeParts gives "attribute"
    // and a blank. The expected strings therefore end in a blank, and the order of the rows counts
    // too.
    for (const auto* part : ObjectAt("scrollView/content")->Children())
      if (part->IsActiveSelf()) offered += part->Name().substr(0, part->Name().rfind("Parts")) + " ";
    EXPECT_EQ(offered, expected);
    PressBack();
  }
}

TEST_F(CardListSettingsWalk, CriteriaExcludeEachOther) {
  Open(Page::MergeMaterial);
  Tap("refineButton");
  Tap(Choice("buffDebuffWeponTypeList", 0));
  Tap(Choice("buffDebuffWeponTypeList", 2));
  const auto third = ObjectAt(Choice("buffDebuffWeponTypeList", 1))->GetComponent<Button>();
  EXPECT_FALSE(third->IsInteractable());
  // Choosing a material card clears the buff choices and frees the third button. A front skill
  // leaves that choice alone, while the shortcut below takes it off.
  Tap(Choice("materialCardButtonParts", 0));
  EXPECT_TRUE(third->IsInteractable());
  EXPECT_TRUE(Popup()->GetCardListExtensionModel()->isBuffDebuffTypeAllOff());
  Tap(Choice("weponFrontSkillParts", 0));
  EXPECT_TRUE(IsOn("materialCardButtonParts", 0));
  Tap(Choice("shortCutButtonList", 1));
  EXPECT_FALSE(IsOn("materialCardButtonParts", 0));
  PressBack();

  auto both = screen->settings->Current();
  both.refineCardType = CardType::MergeMaterial;
  both.isAttributeTypeDic[CardRefineAttribute::Fire] = true;
  // Stores a card type together with an attribute, without going through the popup. On opening,
  // the popup settles the conflict: the card type stays and the attribute is off.
  CardListExtensionModelRepository::SetCardListExtensionModel(both);
  Tap("refineButton");
  EXPECT_TRUE(IsOn("materialCardButtonParts", 0));
  EXPECT_FALSE(IsOn("attributeParts", 0));
}

// They are searched for in translated texts.
TEST_F(CardListSettingsWalk, EveryLabelFindsTheSameCardsInEachLanguage) {
  const std::pair<Kind, std::vector<std::string>> pages[] = {
      {Kind::Weapon,
       {"buffDebuffWeponTypeList", "weponFrontSkillParts", "shortCutButtonList", "baseButtonList", "effectButtonList"}},
      {Kind::Protector, {"protectorAttributeParts", "protectorWeponTypeParts", "protectorSetEffectTypeParts"}},
      {Kind::NightMare, {"nightmareEffectTypeParts"}}};
  // Keyed by row and button value. The first language fills an entry, as try_emplace() inserts the
  // set and compares it with itself; later languages find it there and must match it.
  std::map<std::pair<std::string, int>, std::set<int>> foundFirst;
  using enum LanguageType;
  for (const auto language : {EN, KR, DE, FR, ES, TH, VN}) {
    if (screen) ChangeLanguage(language);
    for (const auto& [kind, rows] : pages) {
      Open(Page::Sale, kind);
      const CardModels all = screen->shown;
      Tap("refineButton");
      // The argument true takes in hidden rows as well; without it the nightmare row would be
      // skipped and nothing would fail.
      for (const auto& part : ObjectAt("scrollView/content")->GetComponentsInChildren<RefineRow>(true)) {
        const std::string& name = part->GetObject().Name();
        if (!std::ranges::count(rows, name)) continue;
        part->SetButtonList(Popup()->GetCardListExtensionModel());  // no list offers that of nightmares yet
        for (const int value : part->row->Values()) {
          // One button at a time: it is switched off again below, so the next label is judged
          // alone. The popup's model goes straight to the filter, and PressBack() then leaves the
          // stored settings as they were.
          part->SwitchButtonList(value, true);
          std::set<int> found;
          for (const auto& card : screen->cardList->RefineCardList(all, *Popup()->GetCardListExtensionModel()))
            found.insert(card->CardMstId());
          const std::string label = part->row->ButtonOf(value)->LabelText();
          // Some effects no nightmare of the sample game has.
          EXPECT_TRUE((!found.empty() || kind == Kind::NightMare) && found.size() < all.size())
              << name << ": " << label;
          EXPECT_EQ(found, foundFirst.try_emplace({name, value}, found).first->second) << name << ": " << label;
          part->SwitchButtonList(value, false);
        }
      }
      PressBack();
    }
  }
}

TEST_F(CardListSettingsWalk, TheSmallFilterTakesOneChoiceInARow) {
  Open(Page::Sale);
  // This popup has the same class name as the one Popup() returns but lives in RefinePopup, so it
  // gets a name of its own here and is fetched by its qualified type.
  screen->popupMap["Small"] = "Popup/RefinePopup/CardRefinePopupParts";
  screen->OnShowPopup(
      "Small", RefinePopup::CardRefineData{.refineType = {CardRefineType::Attribute, CardRefineType::Protector}});
  const auto popup = screen->GetCurrentPopupView<RefinePopup::CardRefinePopupParts>();
  Tap(Choice("rows#0", 0));
  Tap(Choice("rows#0", 1));
  Tap(Choice("rows2", 4));
  // Rows keep their numbers when others are hidden: Protector is rows2 although rows1 is not
  // shown. In the first row button 1 replaced button 0 and gives 2; button 4 of rows2 gives 6,
  // read from CardRarityType.
  EXPECT_EQ(std::pair(popup->AttributeType, popup->CardRarityType), std::pair(2, 6));
  SeeNo("rows1");
  Tap("resetButton");
  EXPECT_FALSE(IsOn("rows#0", 1));
  using enum CardRefineType;
  popup->SetData(RefinePopup::CardRefineData{.refineType = {Attribute, Weapon, Protector, Rarity, Lock, CardType}});
  Tap(Choice("rows4", 7));
  Tap(Choice("rows5", 0));
  EXPECT_EQ(std::pair(popup->ConsonantType, popup->CardType), std::pair(8, 5));
}

TEST_F(CardListSettingsWalk, TheFilterOfMaterialsIsResetAndClosed) {
  Open(Page::Sale);
  screen->OnShowPopup("MaterailRefinePopupParts");
  Tap(Choice("attributeButtonGroup", 1));
  EXPECT_TRUE(IsOn("attributeButtonGroup", 1));
  Tap("resetButton");
  EXPECT_FALSE(IsOn("attributeButtonGroup", 1));
  Tap("closeButton");
  SeeNoPopup();
}

TEST_F(CardListSettingsWalk, ThePlainSorterKeepsTheOrderOfEquals) {
  using ControllerExtension::Card::CardSortFilter;
  Open(Page::Sale, Kind::Protector);
  const CardModels cards = screen->shown;
  // Compares the same pointers in the same order, so a sort that moved cards of equal total power
  // would fail here.
  EXPECT_EQ(CardSortFilter(CardSortingType::TotalPower, CardOrderType::Descending).Sort(cards), cards);
  const CardModels sorted = CardSortFilter(CardSortingType::Rarity, CardOrderType::Descending).Sort(cards);
  EXPECT_EQ(std::pair(sorted[0]->CardMstId(), sorted[3]->CardMstId()), std::pair(205, 208));
}

}  // namespace
}  // namespace Play
