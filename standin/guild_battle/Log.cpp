/*
 * Puts the acts of a battle into words. Note makes one line for each action, with an opening, a
 * text for each effect and then what the action has gained; NoteArt and NoteGod add lines with a
 * single text. All three append to battle.log, and do nothing unless keepsLog is set. Each text
 * has a group beside it, and GuildBattleLogLine joins the texts again for those who want the
 * whole.
 */
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/util/PlayerText.h"
#include "standin/Sentences.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild_battle/Battle.h"

namespace Standin::GuildBattle {
namespace {

using Varek::Data::Mst::SkillMstRecord;

// By which the readers of a log choose its lines.
enum LogGroup { Default, Combo, SupportEffect = 3, JobExp, AutoAssist, AutoSupport };

// Empty for an id that no member has, which EffectText takes for the ship.
std::string NameOf(Battle& battle, int userId) {
  const Fighter* member = battle.Find(userId);
  return member ? Varek::WithoutEffect(member->name) : "";
}

// What an auto skill has helped with.
LogGroup GroupOf(Battle& battle, int autoSkillMstId) {
  // The first record that lists the skill decides; a skill that none lists counts as AutoAssist.
  for (const auto& help : battle.master.All<AutoSkillMstRecord>())
    if (std::ranges::count(help.skillMstIds, autoSkillMstId))
      return help.helps == "damage" || help.helps == "magic" ? AutoAssist : AutoSupport;
  return AutoAssist;
}

// By this action, so that all of them together are what the jobs learn of the battle.
int JobExpOf(const Fighter& actor, int usedSp) {
  if (!actor.deeds.hasTakenPart) return 0;
  return actor.deeds.usedSp / spPerJobExp - (actor.deeds.usedSp - usedSp) / spPerJobExp;
}

std::string SkillName(Battle& battle, int skillMstId) {
  const auto* skill = battle.master.Find(&SkillMstRecord::skillMstId, skillMstId);
  return skill ? Sentence(skill->name) : "";
}

// The first text of a line. ActionType::Default stands for two things, told apart by whether the
// action has effects on anybody: with some it helps the fallen, with none it mends the ship.
std::string Opening(Battle& battle, const GvgBattleUserActInfluenceData& action, bool reachesAnybody) {
  const std::string name = NameOf(battle, action.actionUserId);
  switch (action.ActionType()) {
    case ActionType::Skill: return Sentence("{0} uses {1}.", name, SkillName(battle, action.skillMstId));
    case ActionType::GuildShip: return Sentence("{0} strikes the ship.", name);
    case ActionType::NormalAttack: return Sentence("{0} attacks.", name);
    case ActionType::Default: return Sentence(reachesAnybody ? "{0} helps the fallen." : "{0} mends the ship.", name);
    case ActionType::Art:
    case ActionType::PrepareArt:
    case ActionType::PrepareUltimateArt:
    case ActionType::Ultimate: break;  // have lines of their own
  }
  Engine::Log::Error("The battle's log has no words for an action of type {}", action.actionType);
  // An action without words still gets a line, with the name alone.
  return name;
}

std::string EffectText(Battle& battle, const GvgBattleUserActInfluenceData& effect) {
  const std::string name = NameOf(battle, effect.receivedUserId);  // empty for the ship, which is only damaged
  const int value = effect.actionValue;
  // The sentence itself says whether it rises or falls, so the number goes in without its sign:
  // -30 reads as "falls by 30".
  const auto change = [&](const char* what) {
    return Sentence(value > 0 ? "{0}'s {1} rises by {2}." : "{0}'s {1} falls by {2}.", name, Sentence(what),
                    std::abs(value));
  };
  switch (effect.ActionFlag()) {
    case ActionFlag::Damage:
      // Without a name the damage is {0}, not {1}.
      if (name.empty())
        return Sentence(effect.killed ? "The ship takes {0} damage and sinks." : "The ship takes {0} damage.", value);
      return Sentence(effect.killed ? "{0} takes {1} damage and falls." : "{0} takes {1} damage.", name, value);
    case ActionFlag::Recovery: return Sentence("{0} gets {1} HP back.", name, value);
    case ActionFlag::Miss: return Sentence("{0} is missed.", name);
    case ActionFlag::AttackBuff: return change("P.ATK");
    case ActionFlag::DefenceBuff: return change("P.DEF");
    case ActionFlag::MagicAttackBuff: return change("M.ATK");
    case ActionFlag::MagicDefenceBuff: return change("M.DEF");
    case ActionFlag::AllBuff:
    case ActionFlag::SpRecovery:
    case ActionFlag::Revival:
    case ActionFlag::FourConsecutiveHits:
    case ActionFlag::None: break;  // no action of a guild battle tells these
  }
  Engine::Log::Error("The battle's log has no words for an effect of kind {}", effect.actionFlag);
  return name;
}

}  // namespace

// The texts go in the order in which they are to be read, as GuildBattleLogLine::Text joins them
// just so. The SP of the action must have been booked to the actor before, or JobExpOf counts
// wrongly.
void Note(Battle& battle, const GvgBattleUserActInfluenceData& action,
          const std::vector<GvgBattleUserActInfluenceData>& effects, int points, int combo, int autoSkillMstId) {
  if (!battle.keepsLog) return;
  const Fighter* actor = battle.Find(action.actionUserId);
  // An actor who isn't found leaves the line with guild 0 and without job experience, but the line
  // is still written.
  GuildBattleLogLine line{action.gvgHistoryId, actor ? actor->guildDataId : 0, action.actionUserId, action.actionType,
                          battle.now};
  line.texts.push_back({Default, Opening(battle, action, !effects.empty())});
  if (autoSkillMstId)
    line.texts.push_back({GroupOf(battle, autoSkillMstId), Sentence("{0} helps.", SkillName(battle, autoSkillMstId))});
  for (const auto& effect : effects) {
    // Whatever neither damages nor misses counts as support, so recovered HP and changed values
    // share one group.
    const bool isSupport = effect.ActionFlag() != ActionFlag::Damage && effect.ActionFlag() != ActionFlag::Miss;
    line.texts.push_back({isSupport ? SupportEffect : Default, EffectText(battle, effect)});
  }
  if (points > 0) line.texts.push_back({Default, Sentence("+{0} Life.", points)});
  // A first hit is no combo yet: the text begins with 2.
  if (combo > 1) line.texts.push_back({Combo, Sentence("{0} combo.", combo)});
  if (const int exp = actor ? JobExpOf(*actor, action.usedSp) : 0)
    line.texts.push_back({JobExp, Sentence("{0} job experience.", exp)});
  battle.log.push_back(std::move(line));
}

// Reads the initiator and the name from side.art, so the art must still be there. In the sentence,
// {0} is the initiator and {1} the art. The line takes the number that lastHistoryId has now.
void NoteArt(Battle& battle, const Side& side, const std::string& what) {
  if (!battle.keepsLog) return;
  const std::string text = Sentence(what, NameOf(battle, side.art.initiator), Sentence(side.art.name));
  battle.log.push_back({battle.lastHistoryId,
                        side.Id(),
                        side.art.initiator,
                        static_cast<int>(ActionType::Art),
                        battle.now,
                        {{Default, text}}});
}

// In the sentence, {0} is the god and {1} the guild. The line has user 0, as the whole guild has
// called. Like NoteArt it uses lastHistoryId as it is, so callers that want a number of its own
// raise it before, as DecideGod does.
void NoteGod(Battle& battle, const Side& winner, ActionType type, const std::string& what) {
  if (!battle.keepsLog) return;
  const auto* god = battle.master.Find(&Varek::Data::Mst::ArtMstRecord::artMstId, battle.god.artMstId);
  const std::string text =
      Sentence(what, Sentence(god ? god->name : "A god"), Varek::WithoutEffect(winner.team.guildName));
  battle.log.push_back({battle.lastHistoryId, winner.Id(), 0, static_cast<int>(type), battle.now, {{Default, text}}});
}

}  // namespace Standin::GuildBattle

namespace Standin {

// The same four types for which Opening has no words, as their lines come from elsewhere than
// Note.
bool GuildBattleLogLine::IsOfArt() const {
  using enum Varek::ActionType;
  const auto type = static_cast<Varek::ActionType>(actionType);
  return type == Art || type == PrepareArt || type == PrepareUltimateArt || type == Ultimate;
}

std::string GuildBattleLogLine::Text() const {
  std::string all;
  // The break goes before each text but the first, so none is left at the end.
  for (const auto& text : texts) all += (all.empty() ? "" : "\n") + text.text;
  return all;
}

}  // namespace Standin
