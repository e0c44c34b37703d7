#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/config/ObjectType.h"
#include "game/view/common/PictureLoad.h"

namespace Varek::View::MyPage {

// One place of a stamp card, of a login bonus or of a stage.
//
//   stamp->Init(type, id, count);
//   stamp->Instantiate();
//   stamp->stampAnimators->SetTrigger(StampPartsView::NowTrigger);
class StampPartsView : public Component {
 public:
  static constexpr const char* AlreadyTrigger = "AlreadyTrigger";
  static constexpr const char* NowTrigger = "NowTrigger";  // leads to the state "Now"

  void Init(ObjectType type, int id, int count);
  void Instantiate();
  void SetImage(const SpritePtr& sprite);
  void SetFadeImage(bool isGetReward);
  void SetStambyFrameImage(bool isNowGetReward);
  void ScrollIntoView();  // to the middle of the card, as far as its ends allow

  WIRED_SELF(Animator, stampAnimators);

 private:
  void ShowRarity();

  WIRED(Image, itemIconImage);
  WIRED(Image, rarityImage);
  WIRED(Text, numberText);
  WIRED(Image, fadeImage);
  WIRED(Image, frameImage);
  WIRED(Image, stampImageObj);

  PictureLoad iconLoad;
  ObjectType objectType{};
  int objectId{}, num{};
};

}  // namespace Varek::View::MyPage

namespace Varek {
using View::MyPage::StampPartsView;
}  // namespace Varek
