#pragma once
#include <array>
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

  // The sections of a guild battle's music; of a pair, the first is of the usual sheet and the second of the special
  // one.
  using NamePair = std::array<const char*, 2>;
  virtual NamePair BgmSheetName() const { return {"bgm_gvg", "bgm_gvg_Special"}; }
  virtual const char* EveBgmName() const { return "bgm_gvg@008"; }
  virtual NamePair FirstBgmName() const { return {"bgm_gvg@010", "bgm_gvg_Special@010"}; }
  virtual NamePair SecondBgmName() const { return {"bgm_gvg@011", "bgm_gvg_Special@011"}; }
  virtual NamePair ThirdBgmName() const { return {"bgm_gvg@012", "bgm_gvg_Special@012"}; }
  virtual NamePair ForthBgmName() const { return {"bgm_gvg@013", "bgm_gvg_Special@013"}; }
  virtual NamePair FinalBgmName() const { return {"bgm_gvg@014", "bgm_gvg_Special@014"}; }
  virtual const char* SiegeBgmName() const { return "bgm_gvg@001"; }
  virtual const char* RecoveryBgmName() const { return "bgm_gvg@005"; }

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
