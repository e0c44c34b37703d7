/*
 * Shows two kinds of paging with fixed data. At the start three banners are made from a template
 * before the ScrollSnapSelector is set up over them. For the quests, InitPager and both arrow
 * calls get the whole list and give back the page to show, which Show spreads over the rows.
 */
#include "app/SampleScreen.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/CommonPagerParts.h"
#include "game/view/common/ScrollSnapSelector.h"

// Banners that turn by themselves, and a long list page by page: ./run --scene Pages.
namespace Sample {

using namespace Varek;

class Banner : public Component {
 public:
  void Show(const std::string& title, const std::string& text, int index) {
    titleText->SetText(title);
    noteText->SetText(text);
    // One picture is on for an index from 0 to 2; any other index would leave all three off.
    for (size_t i = 0; i < pictures.size(); i++) pictures[i]->GetObject().SetActive(static_cast<int>(i) == index);
  }

 private:
  WIRED_LIST(Image, pictures, 3);
  WIRED(Text, titleText);
  WIRED(Text, noteText);
};

class PagesScreen : public BaseController, public IPagerEventHandler {
 public:
  void OnPagerPrevArrowClicked() override { Show(questPager->OnSetCommonPagerPrevArrowButton(quests)); }
  void OnPagerNextArrowClicked() override { Show(questPager->OnSetCommonPagerNextArrowButton(quests)); }

 protected:
  void OnStart() override {
    constexpr const char* news[][2] = {{"Festival of Lanterns", "Gifts every evening until the new moon"},
                                       {"Wolves at the Ford", "The pack is back. Twice the silver"},
                                       {"Moonstones", "Ten and one more, for three days"}};
    // The index picks both the text and the picture, so the third banner has news[2] and picture
    // 2.
    for (int i = 0; i < 3; i++) Instantiate(bannerTemplate, banners->Content().Get())->Show(news[i][0], news[i][1], i);
    // Switched on only after all of them have their texts, and before the selector is set up.
    for (const auto& banner : banners->Content()->Children()) banner->SetActive(true);
    banners->InitScrollSnapSelector(3, 1, 0, 0, true);
    // The pager is told the number of rows there are, so a longer or shorter row list needs no
    // change here.
    Show(questPager->InitPager(static_cast<int>(questRows.size()), quests));
  }

 private:
  struct Quest {
    const char *name, *reward;
    int done, steps;
  };

  void Show(const std::vector<Quest>& page) {
    for (size_t i = 0; i < questRows.size(); i++) {
      // With a page of two quests the third row is switched off; otherwise it would keep the quest
      // of the page before. Of a page longer than the row list the rest would not be shown.
      questRows[i]->GetObject().SetActive(i < page.size());
      if (i < page.size()) questRows[i]->Show(page[i].name, page[i].reward, page[i].done, page[i].steps);
    }
  }

  const std::vector<Quest> quests{{"The Lantern Road", "3,000 gold", 4, 5},
                                  {"Wolves at the Ford", "A moonstone", 1, 3},
                                  {"A Letter for the Abbot", "2 silver keys", 2, 2},
                                  {"The Drowned Bell", "A bronze bell", 0, 4},
                                  {"Salt for the Garrison", "1,200 gold", 2, 6},
                                  {"The Last Ferry", "A ferryman's coin", 0, 1},
                                  {"Bread and Iron", "800 gold", 3, 8},
                                  {"Nine Candles", "A moonstone", 8, 9}};

  WIRED(ScrollSnapSelector, banners);
  WIRED_TEMPLATE(Banner, bannerTemplate);
  WIRED_LIST(QuestRow, questRows, 3);
  WIRED(CommonPagerParts, questPager);
};
SCENE("Pages", PagesScreen);

}  // namespace Sample
