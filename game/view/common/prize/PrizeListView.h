#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::View::Common {

// What a line tells of a prize, beside its picture and name.
struct PrizeLine {
  int objectType{}, objectId{}, num{};
  std::string name;  // in place of the prize's own
  std::string note;  // when it was won, how many are left, what it takes
  bool isSpecial{};  // there are only so many of it
  bool isGone{};     // and these are gone
  bool isProtector{};
  bool isComplete{};    // the player's guild has got it
  bool isOutOfReach{};  // who is in no guild can't get it
};

// Lines under a title. One without title and colour has no title line.
struct PrizeGroup {
  std::string title, value;  // the second at the right
  int boxColor{};            // chooses the title's look, see the list's titleColors
  bool isPlain{};            // its title has no ground
  std::vector<PrizeLine> lines;
};

class PrizeTitleRow : public Component {
 public:
  void Show(const PrizeGroup& group, const Color& color);

 private:
  WIRED(Image, groundImage);
  WIRED(Text, rewardTitleText);
  WIRED(Text, valueText);
};

class PrizeRow : public Component {
 public:
  void Show(const PrizeLine& line);

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, rewardTitleText);
  WIRED(Text, noteText);
  WIRED(SceneObject, protectorText);
  WIRED(SceneObject, specialBadge);
  WIRED(SceneObject, endTodayBadge);
  WIRED(SceneObject, completeStampImage);
  WIRED(Image, blackCover);
  WIRED_OPTIONAL(InteractiveObjectButton, detailButton);  // of lists whose screen explains the prizes
};

// Any number of prizes: what can be won or was won, and what a guild gets for its points.
//
//   WIRED(PrizeListView, historyList);
//   historyList->Show({{.lines = {{.objectType = 1, .objectId = 841, .num = 5, .note = "2026/12/26 12:00"}}}});
//
// Without a line it shows its words for an empty list, which scene data can give as well ("emptyText": {"textKey": …}).
class PrizeListView : public Component, public IListSource {
 public:
  void Show(std::vector<PrizeGroup> value);
  void SetEmptyText(TextKey text);

  // Lines by their colour, in the order in which the colours first occur.
  static PrizeGroup& GroupOf(std::vector<PrizeGroup>& groups, int boxColor);

 private:
  struct Row {
    size_t group;
    int line;  // -1: the title
  };

  int CellCount(ListView&) override { return static_cast<int>(rows.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;
  Color TitleColor(int boxColor) const;

  WIRED(ListView, scrollView);
  WIRED(Text, emptyText);
  WIRED_TEMPLATE(PrizeTitleRow, titleRow);
  WIRED_TEMPLATE(PrizeRow, prizeRow);
  AUTHORED(std::vector<Color>, titleColors);  // by colour, from 1; those beyond them have the nearest one

  std::vector<PrizeGroup> groups;
  std::vector<Row> rows;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PrizeGroup;
using View::Common::PrizeLine;
using View::Common::PrizeListView;
}  // namespace Varek
