#pragma once
#include "game/net/shooting_gacha/ShootingGachaApi.h"
#include "game/view/common/figure/EnemySpineShaderView.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/prize/PrizeImage.h"
#include "game/view/shooting_gacha/ShootingGachaButtons.h"

// What a draw has brought. Each view is filled first, and then shown.
namespace Varek::View::ShootingGacha {

// With a button that draws again, which can't be touched at once: nobody is to draw by a tap that came too late.
class ShootingGachaResultPage : public Component {
 public:
  void SetExecButton(bool isActive) { execButton->GetObject().SetActive(isActive); }
  void SetExecButtonInteractable(bool isActive) { execButton->SetInteractable(isActive); }

 private:
  void OnEnable() override { StartTask(AllowExecLater()); }  // also on the way back from a card's details
  Routine AllowExecLater();

  WIRED(ShootingGachaExecButton, execButton);
};

// One shot: the prize as large as it gets.
class ShootingGachaSSResultView : public ShootingGachaResultPage {
 public:
  void Initialize(const GetShootingGachaExecRes& gachaExecRes);

 private:
  void ShowCard(int cardMstId);
  Routine ShowGetTextWithPicture();

  WIRED(PrizeImage, cardImage);
  WIRED(PrizeImage, itemImage);
  WIRED(Common::EnemySpineShaderView, enemySpineShaderView);
  WIRED(Image, rarityImage);
  WIRED(SceneObject, itemGetTextImage);
  WIRED(SceneObject, badgeImage);
  WIRED(Text, gachaResultText);
  WIRED(GachaResultOkButton, oKButton);

  TaskHandle getText;
};

class ShootingGachaMultiResultListView : public Component {
 public:
  void SetUI(const ShootingGachaResultDataRecord& gainObject);

 private:
  WIRED(Text, objectNameValueText);
  WIRED(ObjectPartView, objectPartView);
  WIRED(SceneObject, badgeImage);
};

// Several shots, the best first.
class ShootingGachaMultiResultView : public ShootingGachaResultPage {
 public:
  static constexpr int gachaMaxNum = 5;

  void Initialize(const GetShootingGachaExecRes& gachaExecRes);

 private:
  WIRED_LIST(ShootingGachaMultiResultListView, gachaResultViewList, gachaMaxNum);
  WIRED(SceneObject, nothingGuildPointParts);
  WIRED(Text, getGuildPointText);
  WIRED(GachaResultMultiOkButton, oKButton);
};

// One shot as a line.
class ShootingGachaItemResultView : public Component {
 public:
  void Initialize(const GetShootingGachaExecRes& gachaExecRes);

 private:
  WIRED(PrizeImage, itemImage);
  WIRED(Text, questResultRewardItemValueText);
};

}  // namespace Varek::View::ShootingGacha
