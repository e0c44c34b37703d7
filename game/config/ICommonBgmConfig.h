#pragma once
#include <span>

#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"

namespace Varek::Config {

// The music outside the quest battle; bound in the container.
class ICommonBgmConfig {
 public:
  virtual ~ICommonBgmConfig() = default;

  virtual SoundPlayData BgmLogin() const { return {"bgm_buildin", "bgm_buildin@001"}; }
  virtual SoundPlayData BgmGachaAnimation() const { return {"bgm_gacha", "bgm_gacha@001"}; }
  virtual SoundPlayData BgmMyPage() const { return {"bgm_mypage", "bgm_mypage@001"}; }
  virtual SoundPlayData BgmMyPage2() const { return {"bgm_mypage", "bgm_mypage@002"}; }
  virtual SoundPlayData BgmTutorial() const { return {"bgm_mypage", "bgm_mypage@001"}; }
  virtual SoundPlayData BgmGvgSiege() const { return {"bgm_gvg", "bgm_gvg@001"}; }
  virtual SoundPlayData BgmGvgSpecial() const { return {"bgm_gvg_Special", "bgm_gvg_Special@001"}; }
  virtual SoundPlayData BgmGvgFourth() const { return {"bgm_gvg", "bgm_gvg@013"}; }
  virtual SoundPlayData BgmGvgUltimateArt() const { return {"bgm_gvg", "bgm_gvg@006"}; }
  virtual SoundPlayData BgmMuseum() const { return {"bgm_museum", "bgm_museum@001"}; }
  virtual SoundPlayData BgmRecycleGachaAnimation() const { return {"bgm_gachaspecial", "bgm_gachaspecial@001"}; }
  virtual SoundPlayData BgmGvg3() const { return {"bgm_gvg3", "bgm_gvg3@001"}; }
  virtual SoundPlayData BgmVozQualifier() const { return {"bgm_gvg5", "bgm_gvg5@004"}; }
  virtual SoundPlayData BgmVozTournament() const { return {"bgm_gvg5", "bgm_gvg5@004"}; }
  virtual SoundPlayData BgmVozMvpAward() const { return {"bgm_gvg", "bgm_gvg@011"}; }
  virtual SoundPlayData BgmYugou() const { return {"bgm_yugou", "bgm_yugou@006"}; }
  virtual SoundPlayData BgmTouta() const { return {"bgm_touta", "bgm_touta@004"}; }

  // What the player can choose for the home screen; the stored choice is an index.
  virtual std::vector<SoundPlayData> BgmCommon() const { return {BgmMyPage(), BgmMyPage2(), BgmYugou(), BgmTouta()}; }

  // With how many seconds left a guild battle's music goes on to its next section; the last one for the usual music and
  // for the special one. The developers' options move them.
  static inline double firstSection = 1000, secondSection = 800, thirdSection = 600;
  static inline double finalSection[2] = {220, 259};
  double FirstSection() const { return firstSection; }
  double SecondSection() const { return secondSection; }
  double ThirdSection() const { return thirdSection; }
  std::span<const double, 2> FinalSection() const { return finalSection; }
};

}  // namespace Varek::Config
