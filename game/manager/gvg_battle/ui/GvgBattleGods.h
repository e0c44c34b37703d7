#pragma once
#include "game/manager/gvg_battle/ui/GvgBattleUiResourceManager.h"
#include "game/view/gvg_battle/sp/GvgBattleSpModeView.h"
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateSummonUiView.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleUltimateArtValue;
}
namespace Varek::Model::UltimateArt {
class UltimateArtMethodMstModel;
}

namespace Varek::Manager::GvgBattle {

class GvgBattleUiManager;

// The god whom both guilds try to call. Its window and its marks follow its states, and the battle is dimmed meanwhile.
class GvgBattleGods : public Component {
 public:
  using GvgBattleUltimateArtValue = Data::GvgBattle::GvgBattleUltimateArtValue;
  using BuffIcon = View::GvgBattle::GvgBattleUltimateBuffIcon;

  WIRED(BuffIcon, ultimateArtBuffIconOwn);
  WIRED(BuffIcon, ultimateArtBuffIconEnemy);
  WIRED(View::GvgBattle::GvgBattleUltimateSummonUiView, ultimateArtStatusView);

  // Parts of the display that lie farther behind or before; the cover is none outside a replay.
  void Init(Ref<Image> grayOutImage, Ref<Image> replayPopupCoverImage, Ref<GvgBattleUiResourceManager> resources);

  // With each situation; none: nobody calls one.
  void FollowUltimateArt(const GvgBattleUltimateArtValue* art, GvgBattleSiegeMode siegeMode);
  int UltimateStatusType() const { return ultimateStatusType; }
  void UltimateCountUpSkillView(bool enable, const Model::UltimateArt::UltimateArtMethodMstModel* recordData);
  void UltimateArtAffectToCard(bool onOff, int ultimateArtMstId);
  void UltimateArtMovieEnd(int artMstId, bool isOwn);
  void TestSinmaMovie(int sinmaNum);

  // While the guilds call.
  void SetUltimateArtEffectV2(bool isSet);
  void SetUltimateArtEffectV2Volume(bool isSet);  // only the sounds

  // The hunt for SP covers all of it.
  void HideForHunt();
  void ShowAfterHunt(bool isField);

 private:
  GvgBattleUiManager& Hud() const;
  void OnUpdate() override;
  void OnDestroy() override;
  void CheckUltimateArt(const GvgBattleUltimateArtValue& art, GvgBattleSiegeMode siegeModeCheck);
  void EnterUltimateStatus(const GvgBattleUltimateArtValue& art);
  void AnnounceUltimateStatus(Data::GvgBattle::GvgBattleUltimateArtStatusType status);
  void ShowGod(const GvgBattleUltimateArtValue& art);
  void EndUltimateArt(int status);
  void SetGrayOutImage(bool isSet);
  Routine MoveVolume();

  Ref<Image> grayOutImage, replayPopupCoverImage;
  Ref<GvgBattleUiResourceManager> uiResourceManager;
  int ultimateStatusType{};
  int shownGodArtMstId{};            // 0: none
  bool prepareConditionViewCheck{};  // the guilds' contest is already shown
  bool checkUltimateStayView{};      // the window knows that the guild has left the field
  bool nowSetUltimateArtEffectV2{}, isGray{};
  bool isSetUltimateArtEffectV2Volume{};  // the sounds are to be lower
  int volumeTenths = 10;
  TaskHandle volumeAsync;
};

}  // namespace Varek::Manager::GvgBattle
