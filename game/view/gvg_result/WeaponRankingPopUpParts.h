/*
 * Ranks the weapons of a battle on pages beside each other. The popup makes the pages from its
 * InitialData, a page has a row for each ranked card, and a row shows either figures or the skill.
 * The page holds the choice between the two and passes it down through SetView.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/view/card/CardView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/common/text/HyphenationTextComponent.h"
#include "game/view/gvg_result/GvgUserResultTypeView.h"

namespace Varek::View::GvgResult {

using Data::GvgOutBattle::GvgUserResultInfoRankCardModel;

// By what a page ranks the weapons.
enum class ValueType { Damage, GuildPoint, Attack, MagicAttack, Defence, MagicDefence, Recovery };

// A weapon with its place: what it has done, or its skill.
class BaseRankingList : public Component {
 public:
  // Fills both views at once, so that SetView needs only to switch objects on and off. The rank
  // and figures come from model, the name and skill from cardModel, so both have to mean the same
  // card.
  void Initialize(const GvgUserResultInfoRankCardModel& model, const CardView::CardPtr& cardModel, ValueType valueType);
  void SetSkillDetailText(const std::string& text) { skillDetailText->SetText(text); }
  void SetView(bool isStatusView);

 private:
  class UserStatus : public Component {
   public:
    WIRED(GvgFigures, figures);
    WIRED(Text, moreCaptionText);
  };

  WIRED(CardView, cardView);
  WIRED(Text, rankText);
  WIRED(Text, weaponNameText);
  WIRED(Text, skillNameText);
  WIRED(UserStatus, userStatus);
  WIRED(HyphenationTextComponent, skillDetailText);
};

// A page: the weapons in their order.
class WeaponRankingParts : public Component {
 public:
  void SetRankingUI(const std::string& caption, const std::vector<GvgUserResultInfoRankCardModel>& rankData,
                    ValueType valueType, const Model::Card::CardModels& cardModelList);
  void OnAllSetViewChangeButton();

 private:
  // Keeps the figures with the card made for them, so that a row can be filled from its index
  // alone.
  struct Entry {
    GvgUserResultInfoRankCardModel rank;
    CardView::CardPtr card;
  };

  void OnStart() override;
  Routine OnStatusChangeButtonClicked();

  WIRED(Text, typeHeadingText);
  WIRED(Common::ScreenButton, statusChangeButton);
  WIRED(ListView, parent);
  WIRED_TEMPLATE(BaseRankingList, rankingListPrefab);
  WIRED(Text, noneDataText);
  std::vector<Entry> entries;
  // True before OnStart and again after it, so rows filled on either side of it open with figures.
  bool isStatusView = true;
};

// "WeaponRankingPopUpParts": the rankings of one kind of weapon, a page each.
class WeaponRankingPopUpParts : public PopupView {
 public:
  struct InitialData {
    Data::GvgOutBattle::GvgUserResultInfoRanking ranking;
    Model::Card::CardModels cardModelList;  // the player's
    // Decides which pages there are; Total yields none.
    GvgUserResultType gvgUserResultType{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(ScrollSnapSelector, scrollSnapSelector);
  WIRED_TEMPLATE(WeaponRankingParts, weaponRankingParts);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgResult

namespace Varek {
using View::GvgResult::WeaponRankingPopUpParts;
}
