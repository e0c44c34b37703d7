#pragma once
#include "engine/ui/Image.h"
#include "game/view/common/PictureLoad.h"

namespace Varek::View::Common {

// The large picture of something that can be won. It is empty until the picture has come, and for what has none.
//
//   WIRED(PrizeImage, cardImage);
//   cardImage->Show(prize.objectType, prize.objectId, ShootingGachaDefine::NoFrameAssetBundleName);
//
// Its name is ObjectModel::GetObjectName(prize.objectType, prize.objectId).
class PrizeImage : public Image {
 public:
  // The bundle has pictures without a frame of those items that are listed among the cards.
  void Show(int objectType, int objectId, const std::string& noFrameAssetBundleName = {});
  void ShowNothing();
  // What another one shows, or will show once it has come.
  void ShowSameAs(const PrizeImage& other);
  bool IsLoading() const { return isLoading; }  // also a load that brings nothing ends

 private:
  struct Prize {
    int objectType{}, objectId{};
    std::string noFrameAssetBundleName;
  };

  void ShowCard();
  void ShowWhenLoaded(RoutineOf<SpritePtr> loading);

  Prize prize;
  bool isLoading = false;
  PictureLoad load;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PrizeImage;
}  // namespace Varek
