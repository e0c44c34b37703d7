// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "game/view/skeleton/EyeBlink.h"

namespace Varek::View::Skeleton {

// An avatar that stands alone: it builds itself from a rig, a head and a body, attacks, blinks and makes faces.
class SpineAvatarAnimation : public Engine::Component {
 public:
  void Direction(bool isLeftCheck);
  void SetHeadTexire(const Engine::TexturePtr& texture);

  void EyeOpen();
  void EyeDamage();
  void EyeWin();
  void EyeLose();

  // The rig's name; its first page is the head and its second the body. The pictures are named as sprites.
  AUTHORED(std::string, skeletonJSON);
  WIRED_SELF(Engine::Figure, skeletonAnimation);
  AUTHORED(bool, isLeft);
  AUTHORED(int, bodyId, 1);
  AUTHORED(std::string, headTexure);
  AUTHORED(std::string, leftBodyTexure);
  AUTHORED(std::string, rightBodyTexure);
  AUTHORED(std::string, leftBodyTexure2);
  AUTHORED(std::string, rightBodyTexure2);
  AUTHORED(std::string, leftBodyTexure3);
  AUTHORED(std::string, rightBodyTexure3);

 private:
  using EyeState = EyeBlink::State;

  void OnStart() override;
  void OnUpdate() override;
  void CreateAvatar(const Engine::TexturePtr& head);
  void ChooseBody();
  void ShowBody(bool isLeftOne);
  void ShowFace(EyeState state, const char* eyebrow, const char* mouth);

  bool isSetuped = false;
  EyeBlink eyes{"Eye_Op", "Eye_Cl", "Eye_Dmg"};
};

class SpineAvatarSample : public Engine::Component {};

}  // namespace Varek::View::Skeleton
