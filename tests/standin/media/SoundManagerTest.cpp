/*
 * Checks what is heard: music that changes, waits and goes on, volumes, loading of sheets, and the
 * names by which effects, voices and buttons choose their cues. A test plays something, lets time
 * go by with Pass, and asks SoundManager which cue is playing or at which millisecond the music
 * is. Where loudness or smoothness counts it reads a SoundRecording, whose TakePeak also empties
 * what was recorded so far, so that the next peak stands alone.
 */
#include "common/core/SoundEventTrigger.h"
#include "engine/device/sound/SoundRecording.h"
#include "engine/ui/looks/Looks.h"
#include "game/data/battle/BattleTypes.h"
#include "game/manager/se/SeManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/view/quest_event_map/board/QuestEventMap2DEvents.h"
#include "tests/standin/media/MediaFixture.h"

namespace Varek {
namespace {

using View::Character::Side;

const SoundPlayData title{"bgm_buildin", "bgm_buildin@001"}, home{"bgm_mypage", "bgm_mypage@001"},
    click{"se_common", "se_common@013"}, greeting{"cv_01_01", "cv_01_01@mypage_01"};

struct SoundManagerTest : MediaFixture {
  SoundManagerTest() {
    // The files must be on the device before they are loaded. The sheet se_attack is only copied,
    // and is left for the tests to load.
    PutOnDevice({"bgm_mypage", "cv_01_01", "se_attack"});
    sounds->LoadCueSheet(home.cueSheetName);
    sounds->LoadCueSheet(greeting.cueSheetName);
  }
  // Set after the base class has set up the sound and before this constructor's body uses it.
  const Ref<SoundManager> sounds = SoundManager::Instance();
};

TEST_F(SoundManagerTest, OnePieceOfMusicPlaysAndGoesOnWhereItWasStopped) {
  sounds->Play(title, true);
  Pass(1);
  // Playing the music that already plays doesn't begin it anew, and an effect doesn't count as
  // music: the time is still 1000 ms.
  sounds->Play(title);
  sounds->Play(click);
  EXPECT_NEAR(sounds->PlayingBgmTime(), 1000, 2);
  sounds->Play(home);
  sounds->Play("bgm_mypage", "bgm_mypage@002");  // in the same frame: the title's place is not overwritten
  Pass(0.5);
  EXPECT_EQ(sounds->GetPlayingBgm().size(), 1);
  EXPECT_NEAR(sounds->PlayingBgmTime(), 500, 2);  // although this one is played in another key
  // With true the music goes on from its remembered place, here the 1000 ms at which it gave way;
  // with false, as at the end of this test, it begins at 0.
  sounds->Play(title, true);
  EXPECT_NEAR(sounds->PlayingBgmTime(), 1000, 2);
  sounds->Play(home);
  sounds->Play(title);  // in the same frame: it isn't taken for the one that plays
  Pass(0.1);
  EXPECT_EQ(sounds->GetPlayingBgm(), std::vector{title});
  sounds->StopBgmAll();
  sounds->Play(title, false);
  EXPECT_EQ(sounds->PlayingBgmTime(), 0);
}

TEST_F(SoundManagerTest, WhileTheGameIsPutAwayItsMusicWaitsAndNothingElseBegins) {
  sounds->Play(title);
  Pass(0.5);
  sounds->OnApplicationPause(true);
  // Sounds asked for during the pause are dropped, not kept for later.
  for (const auto& cue : {home, click}) sounds->Play(cue);
  Pass(1);
  sounds->OnApplicationPause(false);
  Pass(0.5);
  for (const auto& cue : {home, click}) EXPECT_FALSE(sounds->IsPlaying(cue));
  // Half a second before the pause and half a second after it; the second in between doesn't
  // count.
  EXPECT_NEAR(sounds->PlayingBgmTime(), 1000, 2);
}

TEST_F(SoundManagerTest, TheNextMusicWaitsForAnEventOrTheEndOfTheLoop) {
  sounds->Play(title.cueSheetName, title.cueName, false, 54'560);  // it turns after 55.65 s, with an event just before
  sounds->SetNextBgm(home.cueSheetName, home.cueName, false);
  // The first request holds: it is home that begins, although this one came later.
  sounds->SetNextBgm("bgm_mypage", "bgm_mypage@002", false);
  // From 54,560 ms the turn at 55.65 s is 1.09 s away, so one second is too early and 1.2 s is
  // enough.
  Pass(1);
  EXPECT_FALSE(sounds->IsPlaying(home));
  Pass(0.2);
  EXPECT_TRUE(sounds->IsPlaying(home));

  // With 0 no change comes about. With 2000 the routine waits until the present music is at 2000
  // ms and then changes.
  Finish(sounds->SetNextBgmByTime(title.cueSheetName, title.cueName, 0, false));
  EXPECT_FALSE(sounds->IsPlaying(title));
  Finish(sounds->SetNextBgmByTime(title.cueSheetName, title.cueName, 2000, false));
  EXPECT_TRUE(sounds->IsPlaying(title));
  // Home goes on at the 2000 ms where it was left. Asking again 50 ms later must not set it back,
  // hence about 2050.
  sounds->Play(home, true);
  Pass(0.05);
  sounds->Play(home, true);
  EXPECT_NEAR(sounds->PlayingBgmTime(), 2000, 60);
}

TEST_F(SoundManagerTest, ALoopOfABoardsScriptEndsAlsoWhenTheScriptIsCutOff) {
  const auto event = View::QuestEventMap::QuestEventMap2DEvent::PlaySound(
      {.cueSheetName = title.cueSheetName, .cueName = title.cueName, .isLoop = true, .stopLoopTime = 1});
  const auto script = sounds->StartTask(event.play());
  Pass(0.5);
  // The script is cut off at 0.5 s, before its loop is due to end. The loop still has to stop
  // after its one second, so its end can't hang on the script.
  script.Stop();
  EXPECT_TRUE(sounds->IsPlaying(title));
  Pass(0.7);
  EXPECT_FALSE(sounds->IsPlaying(title));
}

TEST_F(SoundManagerTest, AVolumeOfZeroSilencesItsKindAlone) {
  SoundRecording heard;
  const std::pair<SoundType, SoundPlayData> kinds[] = {
      {SoundType::Bgm, title}, {SoundType::Se, click}, {SoundType::Voice, greeting}};
  for (const auto& [silenced, unused] : kinds) {
    sounds->InitVolume(1, 1, 1);
    sounds->SetVolume(silenced, 0);
    for (const auto& [kind, cue] : kinds) {
      sounds->Play(cue);
      Pass(0.3);
      EXPECT_EQ(heard.TakePeak() > 0.01, kind != silenced) << cue.cueName;
      sounds->StopAll();
      // Gives the stopped sound time to die away, and then its rest is taken out of the recording;
      // else it would count for the next kind.
      Pass(0.6);
      heard.TakePeak();
    }
  }
}

TEST_F(SoundManagerTest, LoopsHaveNoSeamAndManySoundsDontClip) {
  SoundRecording heard;
  // 54,452 + 1,200 ms is the turn at about 55.65 s. The recording must be new here, since the
  // places read below count from its beginning.
  sounds->Play(title.cueSheetName, title.cueName, false, 54'452);  // 1.2 s before it turns
  Pass(1.4);
  const auto steepest = [&](double from, double to) {
    float step = 0;
    // The samples of two channels alternate, 88,200 a second for both, so i + 2 is the next sample
    // of the same channel.
    for (auto i = static_cast<size_t>(from * 88200); i < to * 88200; i++)
      step = std::max(step, std::abs(heard.samples[i + 2] - heard.samples[i]));
    return step;
  };
  // A seam would show as a jump. The steepest step within a millisecond of the turn may be at most
  // 1.5 times the steepest in the music around it.
  EXPECT_LT(steepest(1.199, 1.201), 1.5 * std::max(steepest(1.05, 1.19), steepest(1.21, 1.35)));

  sounds->StopAll();
  const auto peakOf = [&](int times, int millisecondsApart) {
    // Whatever sounded before has to be over, or it would add to this peak.
    Pass(2);
    heard.TakePeak();
    // The last argument is the place in the cue where it begins. All plays start in one frame:
    // with 0 they are the same sound, with 1 each is a millisecond further on.
    for (int i = 0; i < times; i++) sounds->Play("se_common", "se_common@006", false, i * millisecondsApart);
    Pass(0.3);
    return heard.TakePeak();
  };
  EXPECT_NEAR(peakOf(10, 0), peakOf(1, 0), 0.01);  // a buff for the whole party was once ten times as loud
  // Forty shifted plays do add up, but the peak is held at 0.95.
  EXPECT_NEAR(peakOf(40, 1), 0.95, 0.01);
}

TEST_F(SoundManagerTest, ABrokenSheetIsNotLoadedAndTheNextTryWorks) {
  for (const char* file : {"bgm_battle.acb", "bgm_battle.awb"}) {
    const std::string whole = ReadFile(Served(file)).value();
    std::string changed = whole;
    changed[whole.size() / 3] ^= 0x55;
    // Nothing at all, the first half, and the whole length with a single byte changed: each must
    // be refused.
    for (const std::string& bytes : {std::string(), whole.substr(0, whole.size() / 2), changed}) {
      WriteFile(OnDevice(file), bytes);
      sounds->LoadCueSheet("bgm_battle");
      EXPECT_FALSE(sounds->IsCueSheetLoaded("bgm_battle")) << file << " of " << bytes.size();
    }
    // The file is made whole before the next one is broken, so in the second round the .awb alone
    // is at fault.
    WriteFile(OnDevice(file), whole);
  }
  EXPECT_TRUE(sounds->NeedCue({"bgm_battle", "bgm_battle@001"}));
  // A name that climbs out of its folder counts as not there, although bgm_battle itself is on the
  // device by now.
  EXPECT_FALSE(SoundManager::IsAcbFileExist("../vuz/../../files/vuz/bgm_battle"));
}

TEST_F(SoundManagerTest, AManagedSheetGoesWithTheThirdUnloadAfterItsUsers) {
  const auto unloadsUntilGone = [&] {
    // Ten is the limit of the count and means that the sheet was still loaded.
    int count = 0;
    for (; count < 10 && sounds->IsCueSheetLoaded("se_attack"); count++) sounds->CheckManagedCueSheetsAndUnload();
    return count;
  };
  const auto user = SceneObject::Create("user");
  sounds->LoadCueSheetAndManage("se_attack", user);
  sounds->LoadCueSheetAndManage(home.cueSheetName, user);
  EXPECT_EQ(unloadsUntilGone(), 10);
  // While the user lives no number of these unloads takes the sheet; once it is destroyed the
  // third one does.
  user->DestroyNow();
  EXPECT_EQ(unloadsUntilGone(), 3);
  EXPECT_TRUE(sounds->IsCueSheetLoaded(home.cueSheetName));  // it had been loaded for good
}

TEST_F(SoundManagerTest, HitsAreNamedByWeaponStrengthAndSide) {
  using enum Config::Battle::ActionType;
  // Level and number run against each other: level 1 gives 03 and level 3 gives 01. The weapon is
  // the same in each row, so 00 and 99 come from the action; the centre has no letter for its
  // side.
  const std::tuple<Config::Battle::ActionType, Side, int, const char*> cases[] = {
      {Skill, Side::Left, 1, "07_03_L"},
      {Skill, Side::Center, 2, "07_02"},
      {Skill, Side::Right, 3, "07_01_R"},
      {NormalAttack, Side::Left, 1, "00_00_L"},
      {GuildShip, Side::Right, 0, "99_01_R"}};
  for (const auto& [action, side, level, name] : cases) {
    SeManager::PlayHitDamageSe(SeManager::WeaponType::SWD, action, side, level);
    EXPECT_TRUE(sounds->IsPlaying("se_attack", std::string("se_attack@") + name)) << name;
  }
}

// These names are put together, so no search of the code finds them; and a login must have loaded their sheets.
TEST_F(SoundManagerTest, EveryNamedEffectHasItsCue) {
  using Se = SeManager;
  // Three sheets are there already from the constructor, and without skip_existing the copy would
  // fail on them.
  std::filesystem::copy(Served(""), OnDevice(""),
                        std::filesystem::copy_options::skip_existing | std::filesystem::copy_options::recursive);
  Se::LoadBattleSeCueSheet();
  Se::LoadExtraMissionCueSheet();
  Se::LoadRecycleGachaCueSheet();
  // Being static, the list can be reached by a listener without captures, and it outlives the
  // test.
  static std::vector<std::string> missing;
  // The missing cues are known only from log lines with this Japanese ending, which says that
  // something isn't there. With the log off the list would stay empty and prove nothing.
  Log::SetOn(true);
  Log::SetListener([](LogLevel, std::string_view line) {
    if (line.ends_with("がありません。")) missing.emplace_back(line);
  });
  for (const auto play : {Se::PlaySelectionAreaBurnSe, Se::PlayPhotoEditorShutterSe, Se::PlayExtraMissionStamp,
                          Se::PlayRecycleGachaOpening, Se::PlayRecycleGachaClick, Se::PlayFieldToRecoverySe,
                          Se::PlayRecoveryToFieldSe, Se::PlayFieldToSiegeSe, Se::PlaySiegeToFieldSe,
                          Se::PlaySiegeToFieldBgmCoverSe, Se::PlayGvgStartSe, Se::PlayGvgVictorySe,
                          Se::RaidStandByBgm30SecondsVer, Se::RaidStandByBgm5SecondsVer, Se::PlayQuestPlayerAppearSe})
    play();
  for (int number = 1; number <= 6; number++) {
    Se::PlayRecycleGachaRelease(number);
    Se::PlayRecycleGachaResult(number);
    Se::PlayTournamentSe(static_cast<Se::TournamentSe>(number));
    Se::PlayRaidBattlePlayerLethalArt(static_cast<View::Character::RaidHitTriggerType>(number));
    for (const bool isAttack : {false, true}) Se::PlayUltimateSe("se_gvg", number, isAttack);
  }
  EXPECT_THAT(missing, testing::IsEmpty());
  for (int weapon = 1; weapon <= static_cast<int>(Se::WeaponType::THR); weapon++)
    for (const char* level : {"01_L", "02", "03_R"})
      EXPECT_TRUE(sounds->IsExist("se_attack", fmt::format("se_attack@{:02}_{}", weapon, level))) << weapon;
}

TEST_F(SoundManagerTest, BattleVoicesShareOneCoolTimeThatAMissingLineStartsToo) {
  const auto speaks = [&] {
    CharacterVoiceManager::PlayArt(1, 1, 1);
    return sounds->IsPlaying("cv_01_01", "cv_01_01@art");
  };
  CharacterVoiceManager::PlayDead(99, 0, 0);
  // The line that doesn't exist has started the cool time of about 30 s: at 29.5 s the art is
  // still silent, at 30.5 s it speaks. The refused try in between must not start the time anew.
  Pass(29.5);
  EXPECT_FALSE(speaks());
  Pass(1);
  EXPECT_TRUE(speaks());
  // A voice played directly doesn't wait for the cool time, and the battle voice refused after it
  // leaves it playing.
  sounds->PlaySingleVoice(greeting.cueSheetName, greeting.cueName);
  Pass(0.05);
  EXPECT_FALSE(speaks());
  EXPECT_TRUE(sounds->IsPlaying(greeting));
  EXPECT_EQ(CharacterVoiceManager::InitPlayVoice(1, 1200, 1, "win_09").cueName, "cv_01_01@win_09_1200");
}

TEST_F(SoundManagerTest, AControlSoundsAsItsSceneDataSaysWhileItCanBeUsed) {
  // Each case has the sound from the scene data, whether the button can be used, and the cues that
  // must be heard. PointerDown is not sent below, so the sound bound to it stays silent.
  const std::tuple<const char*, bool, const char*> cases[] = {
      {R"("SeButtonYesClick")", true, "032"},
      {R"("SeButtonYesClick")", false, ""},
      {R"("")", true, ""},
      {R"({"sheet": "se_common", "cue": "se_common@040"})", true, "040"},
      {R"({"type": "SeButtonPaperClick", "on": "PointerDown"})", true, ""},
      {R"({"type": "SeButtonYesClick", "on": "Drop"})", true, "032"}};
  for (const auto& [sound, isUsable, expected] : cases) {
    const auto original = SceneObject::Create("button")->AddComponent<Button>();
    // Each sound is laid over an earlier one: an empty name has to take that away, not leave it.
    for (const char* value : {R"("SeButtonClick")", sound})
      Looks::Apply(original->GetObject(), Json::Object({{"sound", *Json::Parse(value)}}), "test");
    // The copy is what gets pressed, so the sound must be carried over by Instantiate.
    const auto button = Instantiate(original, nullptr);
    button->SetInteractable(isUsable);
    // The button makes itself unusable in its own click, and its sound must come all the same.
    button->onClick.Add([button] { button->SetInteractable(false); });
    SendEvent<IControlEvent>(button->GetObject(), [](auto& handler) { handler.OnControlEvent(ControlEvent::Drop); });
    SendEvent<IPointerUp>(button->GetObject(), [](auto& handler) { handler.OnPointerUp({}); });
    SendEvent<IPointerClick>(button->GetObject(), [](auto& handler) { handler.OnPointerClick({}); });
    std::string played;
    // The names are joined, so a second sound would show up as a longer text.
    for (const std::string name : {"013", "027", "032", "040"})
      if (sounds->IsPlaying("se_common", "se_common@" + name)) played += name;
    EXPECT_EQ(played, expected) << sound;
    sounds->StopAll();
  }
}

}  // namespace
}  // namespace Varek
