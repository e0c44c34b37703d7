/*
 * Turns the command line into an Options value. Read takes the arguments in pairs of name and
 * value, looks the name up in one table and lets that entry's read function check and store the
 * value. The help is printed from the same table. A name that is unknown, lacks its value or has
 * one its reader refuses ends the program through Refuse, so a reader may leave a half-set field
 * behind when it returns false.
 */
#include "app/Options.h"

#include <fmt/core.h>

#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <string_view>

#include "standin/WorldClock.h"

namespace {

template <class T>
bool ReadNumber(std::string_view text, T& value) {
  // The whole text has to be a number: for "12s" from_chars stops before the s, which isn't the
  // end of the text, and the value is refused. So is a negative one.
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size() && value >= 0;
}

bool ReadSize(Options& options, std::string_view text) {
  // "750x1334" is split at the first x into 750 and 1334. Zero is refused because a width or
  // height of 0 in Options stands for the default size.
  const auto cross = text.find('x');
  return cross != text.npos && ReadNumber(text.substr(0, cross), options.width) &&
         ReadNumber(text.substr(cross + 1), options.height) && options.width > 0 && options.height > 0;
}

bool ReadSwitch(std::string_view text, bool& isOn) {
  // Every word but "on" sets the switch to off here; the return value then tells "off" from
  // nonsense.
  isOn = text == "on";
  return isOn || text == "off";
}

// Empty is a value too: it stands for the usual one.
bool ReadAny(std::string_view text, std::string& value) {
  value = text;
  return true;
}

bool ReadText(std::string_view text, std::string& value) { return ReadAny(text, value) && !text.empty(); }

// Always true, so that a reader can add its step and report success in one expression.
bool AddStep(Options& options, WalkStep step) {
  options.walk.push_back(std::move(step));
  return true;
}

using Text = std::string_view;
struct Option {
  Text name, value, help;
  bool (*read)(Options&, Text);  // false: the value makes no sense
};

// Options that fill a list, such as --clock, --cut and --tap, add up when they are repeated; for
// the others the last one counts.
constexpr Option table[] = {
    {"--size", "750x1334", "size of the window in pixels", ReadSize},
    {"--scene", "NAME", "the scene to start with; for a screen of the game a guest logs in first",
     [](Options& o, Text v) { return ReadText(v, o.scene); }},
    {"--deployment", "FILE", "the servers to play on (deployment/local.json)",
     [](Options& o, Text v) { return ReadAny(v, o.deployment); }},
    {"--data", "FOLDER", "where the player's data is kept; a new folder is a new player",
     [](Options& o, Text v) { return ReadAny(v, o.dataFolder); }},
    {"--clock", "20:58|3",
     "set the sample world's clock ahead for good: to that hour in Japan, or by so many days; also both",
     [](Options& o, Text v) {
       o.clocks.emplace_back(v);
       // The date is only there to try the text on: what counts is whether Later gives a result.
       // It is the text that is kept, not the time worked out here.
       return Standin::WorldClock::Later(Engine::DateTime(2000, 1, 1), v).has_value();
     }},
    {"--cut", "PATH", "the next call to that path of the game's API loses its connection; /api/gift/* is any of these",
     [](Options& o, Text v) { return ReadText(v, o.cuts.emplace_back()); }},
    {"--language", "ja",
     "language of the device, as in ja or zh_TW, and of the game if it has that (ko, de, fr, es, th, vi)",
     [](Options& o, Text v) { return ReadAny(v, o.language); }},
    {"--link", "ADDRESS", "start as if by this link: game://viewpage?pagename=guildtop&gid=1",
     [](Options& o, Text v) { return ReadText(v, o.link); }},
    {"--log", "on|off", "whether debug lines and warnings go to the terminal (off)",
     [](Options& o, Text v) { return ReadSwitch(v, o.isLogOn); }},
    {"--tools", "on|off", "whether there are the developers' console and scenes (off): --tools on --scene ApiTester",
     [](Options& o, Text v) { return ReadSwitch(v, o.isForDevelopers); }},
    {"--seconds", "N", "end after so many seconds",
     [](Options& o, Text v) { return ReadNumber(v, o.seconds.emplace()); }},
    {"--shots", "FOLDER", "write a picture of each screen and after each tap",
     [](Options& o, Text v) { return ReadText(v, o.shotFolder); }},
    {"--sound", "FILE", "write what would be heard into a WAV file",
     [](Options& o, Text v) { return ReadText(v, o.soundFile); }},
    {"--tap", "FIELD", "wait for the button of that field name, then touch it",
     [](Options& o, Text v) { return AddStep(o, {WalkStep::Kind::Tap, std::string(v)}); }},
    {"--wait", "SECONDS", "do nothing for a while",
     [](Options& o, Text v) {
       WalkStep step{WalkStep::Kind::Wait};
       return ReadNumber(v, step.seconds) && AddStep(o, step);
     }},
    {"--until", "SCENE", "wait until that scene is there",
     [](Options& o, Text v) { return AddStep(o, {WalkStep::Kind::Until, std::string(v)}); }},
    {"--play", "quest",
     "find the way from wherever the player is to a quest's result; or draw in the gacha, merge a card, join a guild, "
     "fight its battle (the sample world's clock is set ahead to it): quest, draw, merge, guild, battle",
     [](Options& o, Text v) {
       // The words come from NameOf and have to match exactly: "merge" is accepted, "Merge" isn't.
       for (const Road::Goal goal : Road::everything)
         if (v == Road::NameOf(goal)) return AddStep(o, {.kind = WalkStep::Kind::Play, .goal = goal});
       return false;
     }},
};

[[noreturn]] void PrintHelp() {
  fmt::print("./run [options]\n\n");
  // The widths are minimums: a name of more than 13 characters or a value of more than 9 would
  // push its help text out of the column.
  for (const auto& option : table) fmt::print("  {:<13} {:<9} {}\n", option.name, option.value, option.help);
  fmt::print(
      "\nTaps and waits are done in the order in which they stand here:\n"
      "  ./run --scene MainMenu --shots shots --tap helpButton --until Help\n"
      "Without a display the client draws offscreen, takes its pictures into shots/ and ends after the last step.\n"
      "Without steps a new player then does all that --play can, one after the other. The exit code is 1 when a step "
      "could not be done.\n");
  std::exit(0);
}

// Exit code 2 sets a wrong command line apart from 1, a step that could not be done.
[[noreturn]] void Refuse(const std::string& reason) {
  fmt::print(stderr, "{}\n./run --help lists what there is.\n", reason);
  std::exit(2);
}

}  // namespace

Options Options::Read(int count, char** arguments) {
  Options options;
  for (int i = 1; i < count; i++) {
    const Text name = arguments[i];
    if (name == "--help" || name == "-h") PrintHelp();
    const Option* option = nullptr;
    for (const auto& each : table)
      if (each.name == name) option = &each;
    // Refuse doesn't return, so option isn't null from here on.
    if (!option) Refuse(fmt::format("There is no option {}.", name));
    // Moves on to the value; the loop's own i++ then goes to the next name. With "--log on" i
    // becomes 2, where "on" stands. With "--log" alone 2 is also the count, so the value is
    // missing.
    if (++i == count) Refuse(fmt::format("{} needs a value: {}.", name, option->value));
    if (!option->read(options, arguments[i])) Refuse(fmt::format("{} can't be \"{}\".", name, arguments[i]));
  }
  return options;
}
