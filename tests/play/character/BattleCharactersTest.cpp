#include "game/view/character/QuestCharacterActionView.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {
namespace {

using Character = Varek::View::Character::QuestCharacterActionView;

class BattleCharactersWalk : public BattleFixture {
 protected:
  Ref<Character> Await(const char* what, const std::function<bool(const Character&)>& fits) {
    Ref<Character> found;
    WaitUntil(what, [&] {
      SceneObject::ForEachRoot([&](SceneObject& root) {
        for (const auto& view : root.GetComponentsInChildren<Character>())
          if (view->animator && fits(*view)) found = view;
        return !found;
      });
      return found != nullptr;
    });
    Shot(what);
    return found;
  }
  static bool Plays(const Character& view, const char* state) { return view.animator->CurrentState().IsName(state); }
};

}  // namespace

TEST_F(BattleCharactersWalk, BothSidesStrikeAndABossChangesItsLookAndFalls) {
  StartBattle(6);
  Await("a member steps in", [](auto& view) { return view.isOwn && view.isAnimate; });
  Await("an enemy flinches", [](auto& view) { return !view.isOwn && Plays(view, "Damage"); });
  Await("a member flinches", [](auto& view) { return view.isOwn && Plays(view, "Damage"); });
  StrengthenParty();
  WinWave(), WinWave();
  const auto boss = Await("the boss", [](auto& view) { return view.isBoss; });
  const TexturePtr firstLook = boss->skeletonAnim->Page(0);
  patience = 120;
  Await("its new look", [&](auto& view) { return view.isBoss && view.skeletonAnim->Page(0) != firstLook; });
  Await("its fall", [](auto& view) { return view.isBoss && !view.isAlive; });
  WaitUntil("its end", [&] { return !boss || !boss->GetObject().IsActive(); });
  Shot("gone");
}

}  // namespace Play
