#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/config/gacha/GachaContext.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Gacha {

// What the player touches on a book: closed, it opens; open, its card is looked at.
class GachaResultOpenBookButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// Always looks at the card of the tile around it.
class GachaResultDetailButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// The card in a book. It knows its place in the draw, and whether it lies open:
// closed (SetOpenable), opening (Open), shown (SetUI), to be looked at (SetBookButton), and Reset for the next draw.
class GachaCardResultView : public Component {
 public:
  using BookEnumeration = GachaContext::BookEnumeration;
  using Pictures = std::map<int, SpritePtr>;  // by cardMstId

  void SetOpenable();
  void Open();
  void SetUI(const Pictures& cardResultImageDictionnary, const Varek::CardMstModel& card);
  void SetBookButton(bool enable);
  void Reset();
  void ResetRarityEffect();
  Ref<Animator> GetAnimator();

  const Varek::CardMstModel& CardMstModel() const { return cardMstModel; }
  SpritePtr CardImage() const { return cardImage->Sprite(); }
  bool Opened() const { return opened; }
  bool IsRare() const { return isRare; }
  void SetIsRare(bool value) { isRare = value; }
  bool IsRecycle() const { return isRecycle; }

  // Where it stands, and which of the draw's results it shows: two may be exchanged.
  BookEnumeration InitialBookOrder() const { return bookOrder; }
  void SetInitialBookOrder(BookEnumeration value) { bookOrder = value; }
  BookEnumeration CurrentBookOrder() const { return currentOrder; }
  void SetCurrentBookOrder(BookEnumeration value) { currentOrder = value; }
  // Recycling brings up to 22 cards, in two rounds over the same books.
  int RecycleCurrentBookOrder() const;
  void SetTwentyBooks(bool value) { twentyBooks = value; }

  void SetSRarityEffect(Ref<SceneObject> value) { sRarityEffect = value; }
  void SetSSRarityEffect(Ref<SceneObject> value) { ssRarityEffect = value; }

 private:
  void ShowCard(bool isShown);

  WIRED(Image, cardImage);
  WIRED(Image, attributeImage);
  WIRED(Image, rarityImage);
  WIRED(GachaResultOpenBookButton, detailButton);
  AUTHORED(bool, isRecycle, false);  // its touches belong to the recycling
  AUTHORED(BookEnumeration, bookOrder, BookEnumeration::Book1);
  Ref<Animator> animator;  // of its book
  BookEnumeration currentOrder{};
  Ref<SceneObject> sRarityEffect, ssRarityEffect;  // for S, and for all above it
  Varek::CardMstModel cardMstModel;
  bool twentyBooks = false, opened = false, isRare = false;
};

// A book that holds a drawn card. Whoever builds it gives it its two looks, for common and for rare cards; its clips
// turn their roots.
class GachaBookResultView : public Component {
 public:
  void SetBook(bool isRare, bool isOneGacha);
  void Close(bool isRare);
  void ForceClose() { Close(gachaCardResultView->IsRare()); }
  void CheckSwapedBook(bool isRare) { SetBook(isRare, false); }
  void ChangeRarity();
  void ChangeLastBookToRare();
  void ResetRarity(bool isRare);  // for the second round of a recycling
  void Reset();
  void ResetTransform();
  void SetIphoneXView();

  Ref<Varek::View::Gacha::GachaCardResultView> GachaCardResultView() const { return gachaCardResultView; }
  Ref<Varek::View::Gacha::GachaCardResultView> GachaOneCardResultView() const { return gachaOneCardResultView; }

  void SetCommonBook(Ref<SceneObject> book, Ref<SceneObject> root);
  void SetRareBook(Ref<SceneObject> book, Ref<SceneObject> root, Ref<SceneObject> effect);

 protected:
  void OnEnable() override;

 private:
  void ShowBooks(bool isCommon, bool isRare);

  WIRED_SELF(Animator, animator);
  WIRED_OPTIONAL(Varek::View::Gacha::GachaCardResultView, gachaCardResultView);     // of one book among several
  WIRED_OPTIONAL(Varek::View::Gacha::GachaCardResultView, gachaOneCardResultView);  // of a single book
  Ref<SceneObject> commonBook, rareBook, rootCommonBook, rootRareBook, rareBookEffect;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaBookResultView;
using View::Gacha::GachaCardResultView;
using View::Gacha::GachaResultDetailButton;
using View::Gacha::GachaResultOpenBookButton;
}  // namespace Varek
