#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/battle/BattleButtons.h"

// The small views around arts that quests and guild battles share.
namespace Varek::View::Common {

// The player's list of arts, as the art timer sees it.
class ArtListViewBase : public Component {
 public:
  // Blocked while an art is prepared or acts; a refresh draws it anew.
  virtual void UpdateArtCardStatus(bool artBlock, bool isRefresh) {}
};

// How many everlasting arts a guild has, beside its art timer.
class BattleEternalArtView : public Component {
 public:
  void Init(bool isOwns, bool artActive, int count, int guildId);

 private:
  WIRED(BattleSummonSkillBuffButtonView, btnTarget);
  WIRED(Text, countText);
  AUTHORED(Vector2, OWN_POS, 35, 35);
  AUTHORED(Vector2, ENEMY_POS, -35, 35);

  void OnCreate() override { GetObject().SetActive(false); }
};

// The summoned nightmare across the screen, with the name of its art. Its clip drives the two values of the tint.
class CutinNightmareView : public Component {
 public:
  // Without this the nightmare keeps its colours.
  void init(Ref<Graphic> figure, const std::string& artSkillNameText);
  SceneObject& SpinePos() const { return spinePos->GetObject(); }
  Ref<Text> ArtSkillName() const { return artSkillName; }

 private:
  WIRED(SceneObject, band);
  WIRED(CanvasGroup, spinePos);
  WIRED_OPTIONAL(Text, artSkillName);
  AUTHORED(float, materialAlpha, 1);
  AUTHORED(float, materialBrightness, 1);
  Ref<Graphic> tinted;

  void OnUpdate() override;
};

// Says who has called an art, or that it has begun.
class NightmareTextCutinView : public Component {
 public:
  void InitStart(const std::string& userName, const std::string& skillName, SpritePtr iconImage);
  void InitAffect(const std::string& userName, const std::string& skillName, const std::string& skillDetail,
                  SpritePtr iconImage);
  void InitRaidPlayerLethalArtStart(const std::string& userName, const std::string& skillName, SpritePtr iconImage);
  void DeleteObject() { GetObject().Destroy(); }

 private:
  WIRED(Image, userIcon);
  WIRED(Text, whoText);
  WIRED(Text, whatText);
  WIRED(Text, detailText);
  AUTHORED(float, timerForDelLim, 3);
  AUTHORED(bool, selfcheck, true);

  void OnStart() override;
  void Show(const std::string& who, const std::string& what, const std::string& detail, SpritePtr icon);
};

}  // namespace Varek::View::Common
