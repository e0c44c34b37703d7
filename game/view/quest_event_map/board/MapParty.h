#pragma once
#include <deque>

#include "engine/motion/Tween.h"
#include "game/view/quest_event_map/board/MapGraph.h"

namespace Varek::View::QuestEventMap {

// A figure on the board. It flips through a few pictures, and plays its animator's states beside that.
class MapPartyCharacter : public Component {
 public:
  WIRED_SELF(Engine::Animator, animator);

  void Initialize();  // it stands and flips
  void PlayFlipIdle();
  void PlayFlipMove(Vector2 moveAmount);
  void StartFlipAnimation();
  void StopFlipAnimation() { isFlipping = false; }
  void SetVisible(bool visible) { charaImage->SetEnabled(visible); }

  Vector2 GetPosition() const { return GetObject().GetTransform().AnchoredPosition(); }
  void SetPosition(Vector2 pos) { GetObject().GetTransform().SetAnchoredPosition(pos); }

 protected:
  void OnUpdate() override;

 private:
  using SpriteNames = std::vector<std::string>;
  void PlayFlip(const SpriteNames& names);
  void UpdateSpriteIndex(size_t index);

  WIRED(Image, charaImage);
  AUTHORED(float, flipFrequency, 0.25f);  // seconds for each picture
  AUTHORED(SpriteNames, idleSpriteNames);
  AUTHORED(SpriteNames, moveLeftSpriteNames);
  AUTHORED(SpriteNames, moveRightSpriteNames);

  std::vector<SpritePtr> targetSpriteArray;
  size_t currentSpriteIndex = 0;
  double shownTime = 0;
  bool isFlipping = false;
};

// The figures that stand on the player's space and walk along the lines, in single file. Members are counted from the
// leader; those who only join for a scene come last.
class MapParty : public Component {
 public:
  // The formation holds each member's way from the space that they stand on.
  void CreateParty(const std::vector<Ref<MapPartyCharacter>>& characterPrefabList, std::vector<Vector2> partyFormation);
  void Clear();

  void SetCharactersPosition(const MapGraph& graph, int indexTarget);
  // Without a way or a time they are there at once.
  Routine MovePartyTo(Ref<MapGraph> graph, int indexFrom, int indexTo, float duration);

  void CreateTemporaryCharacter(const Ref<MapPartyCharacter>& characterPrefab);
  void DestroyLeadTemporaryCharacter();  // who came first
  bool IsTemporaryCharacterValid() const { return !temporaryCharacterQueue.empty(); }

  Routine PlayAnimation(std::string stateName);  // of all members
  void SwitchFlipAnimation(bool toggle);
  void SwitchVisibility(int index, bool toggle);
  void SwitchVisibility(bool toggle);
  Vector2 GetCharacterPosition(int index) const { return Whole().at(static_cast<size_t>(index))->GetPosition(); }
  Ref<Animator> GetCharacterAnimator(int index) const { return Whole().at(static_cast<size_t>(index))->animator; }

 private:
  using Members = std::vector<Ref<MapPartyCharacter>>;
  // One member's part of a walk: stretches that follow each other.
  struct Leg {
    float seconds{};
    Vector2 moveAmount;
    std::function<Vector2(float progress)> place;
  };
  struct Walk {
    Ref<MapPartyCharacter> member;
    float start{}, end{};
    std::vector<Leg> legs;
    size_t leg = 0;
    bool isLegBegun = false;

    void Add(Leg leg);
    void Advance(float time);
  };

  Members Whole() const;
  Ref<MapPartyCharacter> CreateCharacter(const Ref<MapPartyCharacter>& prefab);
  Vector2 GetFormationOffset(size_t index) const { return index < formation.size() ? formation[index] : Vector2(); }
  float WayToLeader(size_t index) const { return (GetFormationOffset(index) - GetFormationOffset(0)).Length(); }
  std::vector<Walk> PlanWalks(const Ref<MapGraph>& graph, const std::vector<int>& way, float speed) const;
  void SortCharactersOrder();

  Members characterList;
  std::vector<Vector2> formation;
  std::deque<Ref<MapPartyCharacter>> temporaryCharacterQueue;
};

}  // namespace Varek::View::QuestEventMap
