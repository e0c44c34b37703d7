#pragma once
#include <map>

#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/card/CardModel.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/GrowthCaps.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/object/IObjectCommonView.h"

namespace Engine {
class Animator;
}  // namespace Engine

namespace Varek::View::Card {

using EventHandler::Card::ICardViewClickEventHandler;
using EventHandler::Card::ICardViewPressEventHandler;

// The square tile that stands for a card wherever cards are listed or picked. The screen hears of a tap in OnClickCard
// and of a hold in OnPressCard.
//
//   WIRED(CardView, tile);
//   tile->InitializeCardSale(card);
//   tile->SwitchCardStatus(CardNumberViewType::Level);
//
// An initializer sets the parts that its page knows; without a card it does nothing. One that brings another card first
// takes away what belonged to the last one, but not the selection and the disable mark, which belong to the list.
class CardView : public BaseButton<ICardViewClickEventHandler, ICardViewPressEventHandler>, public IObjectCommonView {
 public:
  using CardPtr = Ptr<Model::Card::CardModel>;
  using Ids = std::vector<int>;

  // The kind of page that a list of tiles stands on.
  enum class Type {
    CardList,
    CardSelect,
    DeckSetConfirm,
    DeckDetail,
    DeckCardSelect,
    DeckMultiCardSelect,
    CardMergeMaterialSelect,
    CardMergeBaseSelect,
    LimitBreakMaterialSelect,
    LimitBreakBaseSelect,
    EvolutionBaseSelect,
    CustomizeParameterBaseSelect,
    CustomizeSkillBaseSelect,
    CardSale,
    NightmareSearch,
    RecycleGacha,
    Storage,
    SurplusEquipmentRecyclSelection,
    SurplusEquipmentRecycl
  };
  // The panels of information that scene data may give a tile.
  enum class View {
    LevelCost,
    Name,
    RoleType,
    Current,
    MaxAttack,
    MaxDefense,
    SkillFront,
    SkillBack,
    SkillAuto,
    SkillQuest
  };
  enum class LimitBreakSkillIconParticleType { None, Normal, Strong, StrongAndFlare };

  ~CardView() override { pictureLoad.Stop(); }

  const CardPtr& CardModel() const { return cardModel; }
  void SetCardModel(CardPtr value) { cardModel = std::move(value); }
  int CardDataId() const { return cardModel && cardModel->HasCardData() ? cardModel->CardDataId() : 0; }
  int GetHashCode() const { return CardDataId(); }

  // --- Tiles of lists

  void Initialize(const CardPtr& card, bool isShowCardStatus);
  void InitializeDeckCardSelect(const CardPtr& card);
  void InitializeDeckMultiCardSelect(const CardPtr& card);
  void InitializeMergeMaterial(const CardPtr& card);
  void InitializeLimitBreakMaterial(const CardPtr& card) { InitializeMergeMaterial(card); }
  void InitializeMergeBase(const CardPtr& card);
  void InitializeLimitBreakBase(const CardPtr& card);
  void InitializeEvolutionBase(const CardPtr& card);
  void InitializeParameterCustomizeBase(const CardPtr& card);
  void InitializeSkillCustomizeBase(const CardPtr& card);
  void InitializeCardSale(const CardPtr& card);
  void InitializeStorageStoreCardSelection(const CardPtr& card);
  void InitializeNightmareSearch(const CardPtr& card);
  void InitializeRecycleGachaCardSelect(const CardPtr& card);
  void InitializeForSurplusEquipmentSelection(const CardPtr& card);
  void InitializeForSurplusEquipment(const CardPtr& card);
  void InitializeCollection(const CardPtr& card);  // asks for no picture
  // The two go by the master's cardUniqueId.
  void InitializeLimitBreakGachaCardSelect(const CardMstModel& cardMstModel,
                                           const std::map<int, int>& limitBreakUniqueCardIdMaxCountMap,
                                           const Ids& limitBreakCardUniqueIdInDeckList);

  // --- Tiles of popups and slots

  void InitializeEvolutionPopupView(const CardPtr& card, bool isShowCardStatus) { Initialize(card, isShowCardStatus); }
  void InitializeDeckSetconfirmPopUpParts(const CardPtr& card, bool isShowCardStatus) {
    Initialize(card, isShowCardStatus);
  }
  // These two show the plate for weapons, whatever the flag says.
  void InitializeMaterialShortageConfirmPopUpParts(const CardPtr& card, bool isShowCardStatus);
  void InitializeCardDetailPopup(const CardPtr& card, bool isShowCardStatus);
  void InitializeDeckStatusConfirmPopUp(const CardPtr& card);  // also moves the tile to its place in that popup
  void InitializeDeckSetConfirm(const CardPtr& card, bool isDisable);
  // Without a card it is an empty slot.
  void InitializeDeckDetail(const CardPtr& card, const Ids& selectedLimitBreakSkillCardDataIdList, bool isDisable);
  void InitializeMergeTopMaterial(const CardPtr& card) { InitializeTopMaterial(card, mergeEffect, mergeDissolveColor); }
  void InitializeLimitBreakTopMaterial(const CardPtr& card) {
    InitializeTopMaterial(card, limitBreakEffect, limitBreakDissolveColor);
  }
  void InitializeCardSaleConfirmation(const CardPtr& card);
  void InitializeNightmareSearchTop(const CardPtr& card);
  void InitializeObjectView(const std::any& model) override { Hold(ModelAs<CardPtr>(model)); }
  void Reset();

  // --- Numbers

  void SwitchCardStatus(CardNumberViewType cardNumberViewType);
  void SetCardCost(int cost);
  virtual std::string levelDisplayStr() const;
  virtual std::string materialLevelDisplayStr() const { return LevelPrefix() + "1/1"; }

  // --- Marks

  void SetNewIcon(bool isNew) { ShowPart(newIcon, isNew); }
  void SetCardRemoveBackground(bool isCardRemove) { ShowPart(cardRemoveBackground, isCardRemove); }
  void SetNightmareSearchIcon(bool isNightmareSearch) { ShowPart(nightmareSearchIcon, isNightmareSearch); }
  void SetCardStatusBackground(bool isCardStatus);
  void SetProtectedIcon(bool isProtected) { ShowPart(cardProtectedIconImage, isProtected); }
  void SetRecycleGachaBaseCardRemoveBackground(bool isRecycleGacha) {
    ShowPart(recycleGachaCardRemoveBackground, isRecycleGacha);
  }
  void SetCardGrayout(bool flag) { ShowPart(cardGrayoutImage, flag); }
  // True shows the disable mark, under which the tile takes no touches.
  void ActivateButton(bool isActive) { ShowPart(disableIconImage, isActive); }
  // On a tile with a mark for the sub deck, the card's DeckType has the last word.
  void SetCardSetIcon(bool isSet);
  void SetCardLimitBreakSimpleIcon(bool isCardLimitBreak, int cardLimitBreakValueNum);

  // Veils a material that is in use or would bring nothing, but never a chosen one.
  void SetSelfGrayout(const Ids& selectedCardDataIdList, const GrowthCaps& caps);
  void SetGrayoutWithoutSelecting(const Ids& selectedCardDataIdList);
  void GrayoutOff();  // unless the card is in use

  void ShowSelectedNumber(int cardSelectCountValueNum);
  void HideSelectedNumber();
  void ShowSelectedProtectorIcon(CardDetailType cardDetailType);
  void ShowSelectedCard();

  // --- The glow of a limit-break skill

  void SetCardLimitBreakSkillIconParticle(LimitBreakSkillIconParticleType particleType);
  void InitializeCardLimitBreakSkillIconParticle(const Ids& selectedLimitBreakSkillCardDataIdList);
  void SetCardLimitBreakSkillIconParticleAfterSubmit(const Ids& selectedLimitBreakSkillCardDataIdList);
  void SetCardLimitBreakSkillIconParticleAfterOpenPopup();
  void ChangeTransformByVertical();

  // --- Picture and layout

  // A tile without a card holds one of this master from then on.
  void SetCardImage(const CardMstModel& cardMstModel, const SpritePtr& emptyIconSprite = {});
  SpritePtr GetImageSprite() override { return cardImage->Sprite(); }
  void SetImageSprite(const SpritePtr& sprite);
  Ref<Animator> GetImageAnimator();
  void StartMaterialAnimation();
  void SetSize(int size);
  void Init(const CardPtr& card, View view);
  void ChangeView(View view);

 protected:
  // What a page makes of a tile.
  struct Page;

  void ExecuteClick(ICardViewClickEventHandler& controller) override;
  void ExecutePress(ICardViewPressEventHandler& controller) override;

  // Both are false, and do nothing, without a card.
  bool Hold(const CardPtr& card);
  bool Fill(const CardPtr& card, const Page& page);
  // The card is in a deck, protected or on a search.
  static bool IsInUse(const Model::Card::CardModel& card);
  void ShowCostOfWeapon();
  void ShowLevelAlone();
  virtual std::string LevelPrefix() const;
  virtual std::string CostCaption() const;
  // Asked of a tile that lacks the mark for the last limit break: whether it shows the count all the same.
  virtual bool DoesWithoutMaxIcon() const { return false; }

  WIRED_OPTIONAL(Image, emptyIconImage);
  WIRED_OPTIONAL(Image, addIconImage);
  WIRED(Image, cardImage);
  WIRED_OPTIONAL(Image, rarityImage);  // comes and goes with the picture
  WIRED_OPTIONAL(Particles, mergeEffect);
  WIRED_OPTIONAL(Particles, limitBreakEffect);
  WIRED_OPTIONAL(CardStatusPlate, cardStatusBackground);
  WIRED_OPTIONAL(CardTileLabel, cardCostText);
  WIRED_OPTIONAL(CardTileLabel, cardLimitBreakSimpleIcon);
  WIRED_OPTIONAL(Image, cardLimitBreakMaxIcon);
  WIRED_OPTIONAL(LimitBreakSkillGlow, limitBreakSkillIconParticle);
  WIRED_OPTIONAL(Image, cardLimitBreakSkillIcon);
  WIRED_OPTIONAL(Text, countText);
  WIRED_OPTIONAL(Image, cardGrayoutImage);
  WIRED_OPTIONAL(Image, cardSetIcon);
  WIRED_OPTIONAL(Image, cardSetSubIcon);
  WIRED_OPTIONAL(Image, nightmareSearchIcon);
  WIRED_OPTIONAL(Image, cardProtectedIconImage);
  WIRED_OPTIONAL(Image, newIcon);
  WIRED_OPTIONAL(CardTileLabel, cardRemoveBackground);
  WIRED_OPTIONAL(CardTileLabel, recycleGachaCardRemoveBackground);
  WIRED_OPTIONAL(CardSelectFrame, cardSelectFrame);
  WIRED_OPTIONAL(Image, disableIconImage);
  WIRED_LIST(SceneObject, cardInformationParts, 0);  // by View

 private:
  void ForgetCard();
  void InitializeTopMaterial(const CardPtr& card, const Ref<Particles>& effect, const Color& edgeColor);
  void SetCardStatusValueText(const Model::Card::CardModel& card, bool isCardStatus);
  void ShowNumber(CardNumberViewType kind);
  void PlaceCost();
  bool IsAmong(const Ids& cardDataIds) const;
  void ShowPicture(const SpritePtr& sprite);
  void ShowPanel(View view, bool isShown);

  AUTHORED(Color, mergeDissolveColor, 1, 0.6f, 0.2f, 1);
  AUTHORED(Color, limitBreakDissolveColor, 0.5f, 0.8f, 1, 1);

  CardPtr cardModel;
  View nowView{};
  TaskHandle pictureLoad;
  int pictureCardMstId = 0;  // of the picture that is shown or on its way
  bool isChangeTransformByVertical = false;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::CardView;
}
