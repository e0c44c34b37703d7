#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/card/CardView.h"
#include "game/view/card/skill/SkillDetailParts.h"
#include "game/view/character/SpineAvatar.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gacha/GachaPopupData.h"
#include "game/view/gacha/pickup/GachaPickupCommonView.h"
#include "game/view/gacha/pickup/GachaPickupParts.h"
#include "game/view/job/JobStatusViews.h"
#include "game/view/medal_trade/MedalTradeSkillDetailParts.h"

// What a featured card is, for those who may draw it.
namespace Varek::View::Gacha {

// The job that comes with a weapon, large and as it stands in battle.
class GachaCharacterParts : public GachaPickupCommonView {
 public:
  void SetGachaCharacterView(const Ptr<Model::Card::CardModel>& card, const Ptr<CharacterModel>& job);

 private:
  WIRED(Character::SpineAvatar, characterAvatar);
  WIRED(Text, characterNameValue);
  WIRED(Job::WeaponCardDetailIcon, favoriteWeaponIcon);
  WIRED_LIST(Job::WeaponCardDetailIcon, authorizeWeaponIcon, 4);
  WIRED_LIST(Text, characterAbilityMstValueText, 3);  // those that it has from the first level on
  std::optional<Vector2> avatarScale;                 // before a job's own share of it
};

// "GachaCardDetailPopup": a weapon that brings a job, on two pages.
class GachaCardDetailPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void OnSetGachaCharacterView() { ShowPage(true); }
  void OnSetGachaCardView() { ShowPage(false); }

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  class CardPage : public Component {
   public:
    void Show(const Ptr<Model::Card::CardModel>& card);
    void ScrollToTop() { scrollRect->SetNormalizedPosition({0, 1}); }

   private:
    WIRED(CardView, cardView);
    WIRED(MedalTrade::MedalTradeStatusView, medalTradeStatusView);
    WIRED(ScrollView, scrollRect);
    WIRED_TEMPLATE(MedalTrade::MedalTradeSkillDetailParts, cardSkillDetailParts);
  };
  void ShowPage(bool isJob);

  WIRED(GachaCharacterParts, gachaCharacterParts);
  WIRED(CardPage, cardPage);
  WIRED(Button, changeCharacterButton);
  WIRED(Button, changeCardButton);
  WIRED(HidePagePopupButton, okBtn);
  GachaCardDetailPopupData initData;
};

class GachaArtStatusView : public GachaPickupCommonView {
 public:
  void SetGachaArtStatusView(const Model::Card::CardModel& card);

 private:
  WIRED(GachaPickupTitleView, gachaPickupTitleView);
  WIRED(GachaPickupStatsView, gachaPickupStatsView);
};

// "GachaArtDetailPopup": a nightmare with its two arts.
class GachaArtDetailPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(GachaArtStatusView, gachaArtStatusView);
  WIRED(Card::GachaArtSkillDetailParts, gachaArtSkillDetailParts);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaArtDetailPopupView;
using View::Gacha::GachaCardDetailPopupView;
}  // namespace Varek
