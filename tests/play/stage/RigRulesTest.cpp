// A battle has no timers of its own: it waits for what the rigs do.
#include "engine/core/Frame.h"
#include "engine/motion/Animator.h"
#include "game/data/character/AvatarTypes.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

// Treats a figure as the battle's views do, and notes what comes of it.
class Handler {
 public:
  // Writes rig events and animator states into one string in the order they come, so a test can
  // compare a whole course of action at once. Both listeners hold this handler's address, so it
  // must stay where it was built for as long as the figure lives.
  explicit Handler(Ref<Figure> figure) : figure(figure), animator(figure->GetComponent<Animator>()) {
    figure->onEvent.Add([this](const std::string& name) {
      animator->SetBool("Action", false);
      // A hit more than a second into the watch is noted as "Hit(late) ", which makes a comparison
      // with the plain word fail.
      seen += name + (name == "Hit" && time > 1 ? "(late) " : " ");
    });
    animator->onStateEnter.Add([this](Animator&, const AnimatorStateInfo& state, int) {
      // Idle states with a suffix are noted as plain "Idle", so that the same expectations hold
      // for rigs whose idle states differ in name.
      seen += (state.name.starts_with("Idle") ? "Idle" : std::string(state.name)) + " ";
      if (state.name != "BackStep") return;
      // Entering the step back is answered here with its trigger and the end of the attack flag.
      // The expected courses, which go on from BackStep to Idle, rest on this answer.
      animator->SetTrigger("BackStep");
      animator->SetBool("Attack", false);
    });
    // Lets the figure settle. What it enters meanwhile is dropped, since the next Watch clears the
    // notes first.
    Watch(0.2);
  }
  // At once, and not at some later frame, so that no listener can be called after the handler is
  // gone.
  ~Handler() { figure->GetObject().DestroyNow(); }

  void Act(int roleType) {
    animator->SetInteger("RoleType", roleType);
    animator->SetBool("Action", true);
    animator->SetBool("Attack", true);
  }
  std::string Watch(double seconds = 3) {
    seen.clear();
    // The clock is a member because the event listener reads it to tell a late hit. It starts from
    // 0 with each watch.
    for (time = 0; time < seconds; time += frame) Frame::Step(frame);
    return seen;
  }

  Ref<Figure> figure;
  Ref<Animator> animator;

 private:
  static constexpr double frame = 0.1;
  std::string seen;
  double time{};
};

// Needs a figure that stands idle. Damage is a trigger and returns to Idle by itself, whereas Dead
// is a flag: the figure stays down for the three seconds of the watch and rises when the flag is
// cleared.
void ExpectToFlinchFallAndRise(Handler& handler) {
  for (const char* bone : {"Damage", "Wpn_L", "Wpn_R"}) EXPECT_TRUE(handler.figure->BonePosition(bone)) << bone;
  handler.animator->SetTrigger("Damage");
  EXPECT_EQ(handler.Watch(), "Damage Idle ");
  handler.animator->SetBool("Dead", true);
  EXPECT_EQ(handler.Watch(), "Dead ");
  handler.animator->SetBool("Dead", false);
  EXPECT_EQ(handler.Watch(), "Idle ");
}

struct RigRules : Cast {};

}  // namespace

TEST_F(RigRules, AJobHitsOnceWithEveryWeaponAndShowsItOnce) {
  Handler job(Make(Rig::BuiltIn("job")));
  // Walks the enum by number, so its values have to run from 1 to THR without a gap.
  for (int type = 1; type <= static_cast<int>(View::Character::WeaponType::THR); type++) {
    const std::string name(NameOf(static_cast<View::Character::WeaponType>(type)));
    SCOPED_TRACE(name);
    job.figure->UseSet(name);
    int shown = 0;
    for (const char* slot : {"2.WeaponL", "3.WeaponR", "2.WeaponF"}) {
      // The name is offered to the three slots, and each must accept it. The count then tells in
      // how many of them something is really shown: one, or two for VIO.
      EXPECT_TRUE(job.figure->SetAttachment(slot, name));
      shown += !job.figure->Attachment(slot).empty();
    }
    EXPECT_EQ(shown, name == "VIO" ? 2 : 1);
    for (const int roleType : {1, 4, 5}) {
      job.Act(roleType);
      EXPECT_EQ(job.Watch(), fmt::format("Attack{:02} Charge Hit BackStep Idle ", roleType));
    }
  }
}

TEST_F(RigRules, AJobFallsRunsAndCheers) {
  Handler job(Make(Rig::BuiltIn("job")));
  ExpectToFlinchFallAndRise(job);
  for (const std::string flag : {"Run", "OutBattleIdle"}) {
    job.animator->SetBool(flag, true);
    EXPECT_EQ(job.Watch(), flag + " ");
    job.animator->SetBool(flag, false);
    EXPECT_EQ(job.Watch(), "Idle ");
  }
  job.animator->Play("SignaturePose");
  EXPECT_EQ(job.Watch(), "SignaturePose Idle ");
  // Comes last because it does not lead back to Idle within the watch.
  job.animator->SetTrigger("Win");
  EXPECT_EQ(job.Watch(), "Character01Win Character01WinEnd ");
}

TEST_F(RigRules, AnEnemyHitsOnceOrFourTimesAndComesOutOfItsHowl) {
  std::vector<RigPtr> rigs{Rig::BuiltIn("standby")};
  // The unnamed handler destroys its figure at the end of the statement, so the figures do not
  // pile up; the rig lives on through the copied pointer.
  for (const auto& enemy : Enemies()) rigs.push_back(Handler(Make(enemy)).figure->GetRig());
  for (const auto& rig : rigs) {
    SCOPED_TRACE(rig->name);
    Handler enemy(Make(rig));
    for (const int motionId : {0, 1, 2, 9, 12}) {
      // The mode changes with the motion: 0, 1, 2, 1 and 0 for the five ids. The short watch after
      // it keeps any idle state that this brings on out of the notes on the attack.
      enemy.animator->SetInteger("ModeNum", motionId % 4);
      enemy.Watch(0.5);
      enemy.Act(motionId);
      // Ids above 9 are expected to fall back to Attack00, so 12 gives Attack00 while 9 still
      // gives Attack09. The course is compared from its start alone; what follows the return to
      // Idle is left open.
      EXPECT_TRUE(
          enemy.Watch().starts_with(fmt::format("Attack{:02} Active Hit BackStep Idle ", motionId > 9 ? 0 : motionId)));
    }
    enemy.Act(3);
    // Counts the letter H, which stands once in each noted hit, late or not.
    EXPECT_EQ(std::ranges::count(enemy.Watch(), 'H'), 4) << "hits";
    enemy.animator->SetTrigger("Howling");
    EXPECT_EQ(enemy.Watch(), "Skill06 PlayGimmick Idle ");
    // Its view waits for the step back also when a howl has cut the attack short.
    enemy.Act(1);
    enemy.Watch(0.5);
    enemy.animator->SetTrigger("Howling");
    EXPECT_EQ(enemy.Watch(), "Skill06 PlayGimmick BackStep Idle ");
    ExpectToFlinchFallAndRise(enemy);
  }
}

}  // namespace Play
