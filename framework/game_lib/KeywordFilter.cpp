/*
 * Judges texts by the word lists of the game's server and by the partner's service, whose words
 * have to be loaded first. One State for the whole process connects the two halves: Load moves it
 * to Loading and EndLoad to Loaded or Failed. Filter asks the server's list first and then goes by
 * that status: it passes the text on to the partner, keeps it until the load ends, or answers
 * ERROR.
 */
#include "framework/game_lib/KeywordFilter.h"

#include <algorithm>
#include <optional>

#include "engine/core/Log.h"
#include "engine/data/Regex.h"
#include "framework/common/DefaultContainer.h"
#include "framework/game_lib/IKeywordFilterConfig.h"
#include "partner/KeywordFilter.h"

namespace Korvo::GameLib {
namespace {

using HolvetGameLib::KeywordFilter::Service;
using Words = IKeywordFilterConfig::Words;

// What the partner's words are waited for with.
struct Load {
  // Either may be empty; EndLoad then skips it.
  std::function<void()> onSuccess, onFailure;
};
struct Check {
  std::string text;
  KeywordFilter::OnResult onResult;
};
struct State {
  enum { None, Loading, Loaded, Failed } status = None;
  std::vector<Load> loads;
  // Holds a single text. While it is taken, a further one that passes the server's list gets ERROR
  // at once.
  std::optional<Check> check;
  int errorCode = 0;
  std::string errorDescription;
};

State& Current() {
  static auto& state = *new State;
  return state;
}

void EndLoad(bool isLoaded) {
  State& state = Current();
  state.status = isLoaded ? State::Loaded : State::Failed;
  // The new status is set and the waiting entries are taken out before any callback runs. A
  // callback may therefore call Load or Filter again without changing the list that is being
  // walked.
  const auto loads = std::exchange(state.loads, {});
  if (const auto check = std::exchange(state.check, {}))
    Protect("KeywordFilter.Filter", [&] {
      // False means that the player has been restricted since the text was put aside; the ERROR
      // still gives the caller a result.
      if (!KeywordFilter::Filter(check->text, check->onResult)) check->onResult(KeywordFilter::Result::ERROR);
    });
  for (const Load& load : loads)
    if (const auto& callback = isLoaded ? load.onSuccess : load.onFailure) Protect("KeywordFilter.Load", callback);
}

// An empty word in a list is a slip: it would forbid every text.
bool HasAny(const std::string& text, const Words& words) {
  // Finds a word anywhere, with case as written: "cat" also hits "concatenate", but not "Cat".
  return std::ranges::any_of(words,
                             [&](const std::string& word) { return !word.empty() && text.find(word) != text.npos; });
}

bool MatchesAny(const std::string& text, const Words& patterns) {
  return std::ranges::any_of(patterns, [&](const std::string& pattern) {
    try {
      // The empty pattern is sorted out before "(?i)" is put in front, as it would match every
      // text. A pattern that can't be used counts as no match, and the rest are still tried.
      return !pattern.empty() && Regex("(?i)" + pattern).IsMatch(text, true);
    } catch (const std::invalid_argument& error) {
      Log::Error("The server forbids texts by a wrong pattern: {}", error.what());
      return false;
    }
  });
}

Ptr<IKeywordFilterConfig> Config() { return DefaultContainer::Resolve<IKeywordFilterConfig>(); }

}  // namespace

void KeywordFilter::Load(std::function<void()> onSuccess, std::function<void()> onFailure) {
  State& state = Current();
  state.loads.push_back({std::move(onSuccess), std::move(onFailure)});
  // A call that finds a load under way only joins its waiters. After Loaded or Failed the words
  // are fetched anew.
  if (std::exchange(state.status, State::Loading) == State::Loading) return;
  Service::UpdateKeywordList([] { EndLoad(true); },
                             [](int code, const std::string& description) {
                               Log::Warning("The moderation's words can't be loaded: {} {}", code, description);
                               // Stored before EndLoad, so that onFailure can already read them.
                               Current().errorCode = code;
                               Current().errorDescription = description;
                               EndLoad(false);
                             });
}

bool KeywordFilter::Filter(const std::string& text, OnResult onResult) {
  if (IsRestricted()) return false;
  State& state = Current();
  if (ContainsPlatformSpecificNgWord(text))
    onResult(Result::BLACK);
  else if (state.status == State::Loaded)
    Service::Filter(text, onResult);
  else if (state.status == State::Loading && !state.check)
    state.check = {text, std::move(onResult)};
  else
    onResult(Result::ERROR);
  return true;
}

bool KeywordFilter::CheckGlobalFilterAfterFilter(const std::string& text, OnResult onResult) {
  // The lazy "*?" stops at the first ">": "<b>hi</b>" leaves "hi", where a greedy match would
  // swallow it all.
  static const auto& tags = *new Regex("<.*?>");
  static const auto& tagsAndSpaces = *new Regex("\\s|<.*?>");
  // The global lists see the text with its spaces, Filter sees it without: "<b>a b</b>" is "a b"
  // for the former and "ab" for the latter.
  if (!IsGlobalNgWord(tags.Replace(text, ""))) return Filter(tagsAndSpaces.Replace(text, ""), std::move(onResult));
  onResult(Result::BLACK);
  return true;
}

bool KeywordFilter::IsRestricted() { return Service::isRestricted(Service::RestrictionNameChat); }
int KeywordFilter::ErrorCode() { return Current().errorCode; }
const std::string& KeywordFilter::ErrorDescription() { return Current().errorDescription; }

bool KeywordFilter::ContainsPlatformSpecificNgWord(const std::string& text) {
  return HasAny(text, Config()->PlatformSpecificNgWords());
}
bool KeywordFilter::IsNgwordIntoGlobalKeyword(const std::string& text) {
  return HasAny(text, Config()->GlobalKeywordNgWords());
}
bool KeywordFilter::IsNgwordIntoGlobalRegularExpression(const std::string& text) {
  return MatchesAny(text, Config()->GlobalRegularExpressionNgWords());
}
bool KeywordFilter::IsGlobalNgWord(const std::string& text) {
  return IsNgwordIntoGlobalKeyword(text) || IsNgwordIntoGlobalRegularExpression(text);
}

}  // namespace Korvo::GameLib
