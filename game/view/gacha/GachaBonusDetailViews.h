#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/gacha/GachaBonusDetailInitialData.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/net/gacha/GachaRateRecords.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/scroll/CommonPagerParts.h"

// The list of what a series gives beside its cards: a cell for each count of draws or each step, with its bonuses.
namespace Varek::View::Gacha {

// What the list is about, and how far the player is.
struct GachaBonusProgress : GachaBonusDetailInitialData {
  GetGachaBonusDataListRes gained;

  bool IsGet(const Model::Gacha::GachaBonus& bonus) const;  // what repeats is never done
  bool IsGreyOut(const Model::Gacha::GachaBonus& bonus) const;
};

class GachaBonusDetailView;

class GachaBonusMultipleItemButtonView
    : public BaseButton<IGachaBonusDetailClickEventHandler, IGachaBonusDetailPressEventHandler> {
 public:
  Model::Gacha::GachaBonus bonus;
  Model::Gacha::GachaBonusDetails details;

 protected:
  void ExecuteClick(IGachaBonusDetailClickEventHandler& controller) override {
    controller.OnClickMultipleItem(bonus, details);
  }
  void ExecutePress(IGachaBonusDetailPressEventHandler& controller) override {
    controller.OnPressMultipleItem(bonus, details);
  }
};

// One bonus: a single thing, or a set under its own name.
class GachaBonusDetailView : public Component {
 public:
  struct Marks {
    bool isGet{}, isGreyout{};
  };
  void SetUniqueUI(const std::string& name, int objectType, int objectId, int num, Marks marks);
  void SetMultipleUI(const Model::Gacha::GachaBonus& bonus, const Model::Gacha::GachaBonusDetails& details,
                     Marks marks);

 private:
  void Show(const std::string& name, Marks marks);

  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, nameText);
  WIRED(GachaBonusMultipleItemButtonView, multipleBonusButton);
  WIRED(Image, multipleBonusImage);
  WIRED(Image, greyoutMaskImage);
  WIRED(SceneObject, getImage);
  PictureLoad setLoad;
};

class GachaBonusDetailContentView : public Component {
 public:
  void SetUI(const GachaBonusProgress& progress, int index, int currentPage);
  float GetLayoutHeight(int bonusCount) const;

 private:
  using Bonuses = Model::Gacha::GachaBonuses;

  void ShowCount(const GachaBonusProgress& progress, int index);
  void ShowConstant(const GachaBonusProgress& progress);
  void ShowLap(const GachaBonusProgress& progress, int index, int currentPage);
  void ShowAll(const GachaBonusProgress& progress, const std::string& position, const Bonuses& bonuses);
  void Add(const GachaBonusProgress& progress, const Model::Gacha::GachaBonus& bonus);
  Ref<GachaBonusDetailView> TakeTile();

  WIRED(Text, positionText);
  WIRED(Text, warningText);  // only one of them can be had
  WIRED(SceneObject, gridLayoutContentParent);
  WIRED_TEMPLATE(GachaBonusDetailView, bonusDetailView);
  AUTHORED(float, headerHeight, 84);
  AUTHORED(float, tileHeight, 128);
  AUTHORED(float, emptyHeight, 60);  // of a step that brings nothing

  std::vector<Ref<GachaBonusDetailView>> bonusDetailViewList;
  size_t used = 0;
};

// The whole list. A series with laps has a page for each of them.
class GachaBonusDetailMainView : public Component, public IListSource {
 public:
  void SetUI(GachaBonusProgress progress);
  void ShowNextPage() { PageChange(currentPage + 1); }
  void ShowPreviousPage() { PageChange(currentPage - 1); }
  void PageChange(int pageIndex);
  int CurrentPageView() const { return currentPage + 1; }

 private:
  int CurrentLapView() const;
  int FirstCell() const;
  int DataIndex(int cell) const;
  int CellCount(ListView& list) override;
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

  WIRED(Text, pageTitleText);
  WIRED(CommonPagerParts, commonPagerParts);
  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(GachaBonusDetailContentView, contentView);
  GachaBonusProgress progress;
  int currentPage = 0;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaBonusDetailMainView;
}  // namespace Varek
