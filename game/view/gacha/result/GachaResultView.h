#pragma once
#include "game/view/common/prize/ResultJobReleaseView.h"
#include "game/view/gacha/recycle/RecycleGachaViews.h"
#include "game/view/gacha/result/GachaOneBookResultView.h"
#include "game/view/gacha/result/GachaResultRareCardGetView.h"

namespace Varek::Model::Gacha {
class GachaMstContainer;
class GachaSeriesModel;
}  // namespace Varek::Model::Gacha

namespace Varek::View::Gacha {

class GachaAllBooksAutomaticOpenConfirmButton
    : public ClickButton<&IGachaEventHandler::OnGachaAllBooksAutomaticOpenConfirmClick> {};

// Shows what a draw has brought, over its books. The screen makes one for each draw, and calls for every step:
// a released job, a rare card, then the panel under a single book or, once all books are open, that for all of them.
class GachaResultView : public Component {
 public:
  using CardMstModel = Model::Card::CardMstModel;
  using GachaMstContainer = Model::Gacha::GachaMstContainer;
  using GachaSeriesModel = Model::Gacha::GachaSeriesModel;
  using CharacterModelPtr = Ptr<Model::Character::CharacterModel>;

  bool isTutorial = false;  // a new player's draw, which can be repeated; set before the first frame

  // The card lies in its book already. The OK button comes with GachaOneBookResultView()->EnableOkButton().
  void ShowOneBookResult(int gachaMstId, const CardMstModel& cardMstModel, const GachaMstContainer& gachaMstContainer,
                         int step, const GachaSeriesModel& gachaSeriesModel);
  void ShowAllBooksResult(int gachaMstId, const GachaMstContainer& gachaMstContainer, int step,
                          const GachaSeriesModel& gachaSeriesModel);

  // Between the two rounds of a recycling its panel is shown without bonuses, and then stays without its button.
  void ShowRecycleAllBooksResult(int gachaMstId, const GachaMstContainer& gachaMstContainer,
                                 const GachaSeriesModel& gachaSeriesModel);
  void UpdateRecycleAllBooksResult();
  void HideRecycleAllBooksResult();

  void ShowSRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite, const GachaDetailLogRecord& record);
  void ShowSSRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite, const GachaDetailLogRecord& record);
  static void ShowRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite,
                                 const GachaDetailLogRecord& record, GachaResultRareCardGetView& view);
  void HideRareCardResult();
  void ShowJobReleaseResult(const CardMstModel& card, CharacterModelPtr job, const GachaDetailLogRecord& record);
  void HideJobReleaseResult();

  // The offer to open all books. Once it was taken, the screen opens one after another.
  void EnableOpenAllButton(bool enable);
  void EnableRecycleOpenAllButton(bool enable);
  void OpenAll();
  void RecycleOpenAll();
  bool AutomaticModeOn() const { return automaticModeOn; }
  void SetAutomaticModeOn(bool value) { automaticModeOn = value; }

  Ref<Gacha::GachaOneBookResultView> GachaOneBookResultView() const { return gachaOneBookResultView; }
  Ref<Gacha::GachaOneBookResultView> GachaAllBooksResultView() const { return gachaAllBooksResultView; }
  Ref<Gacha::GachaOneBookResultView> GachaRecycleAllBooksResultView() const { return gachaRecycleAllBooksResultView; }

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  WIRED(Gacha::GachaOneBookResultView, gachaOneBookResultView);
  WIRED(Gacha::GachaOneBookResultView, gachaAllBooksResultView);
  WIRED(Gacha::GachaOneBookResultView, gachaRecycleAllBooksResultView);
  WIRED(GachaAllBooksAutomaticOpenConfirmButton, openAllView);
  WIRED(RecycleGachaAllBooksAutomaticOpenConfirmButton, recycleOpenAllView);
  WIRED(GachaResultRareCardGetView, gachaResultSRareCardGetView);
  WIRED(GachaResultRareCardGetView, gachaResultSSRareCardGetView);
  WIRED(Common::ResultJobReleaseView, gachaResultJobReleaseView);
  bool automaticModeOn = false;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaResultView;
}  // namespace Varek
