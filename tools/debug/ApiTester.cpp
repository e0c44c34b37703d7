/*
 * Keeps a table of server calls and turns typed texts into their arguments. Make joins a category,
 * a name and parameter labels with a lambda, and Reading derives from the lambda's parameter types
 * how the texts are parsed. What comes out is a uniform invoke that takes texts and tells whether
 * they could be read. The table is built at the first use of Methods and shared from then on, and
 * Find and Categories search it. The order of the entries in MakeMethods is the order in which
 * callers get them.
 */
#include "tools/debug/ApiTester.h"

#include <algorithm>
#include <optional>
#include <tuple>

#include "engine/data/Text.h"
#include "game/net/card/CardApi.h"
#include "game/net/character/CharacterApi.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/deck/DeckApi.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/guild/GuildInvitationApi.h"
#include "game/net/my_page/LoginBonusApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/profile/ProfileApi.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/net/tutorial/TutorialStoryApi.h"

namespace Varek::Test::Api {

using Net::Http::Config::ConfigApi;
using Net::Http::Tutorial::TutorialApi;
using Net::Http::Tutorial::TutorialStoryApi;

namespace {

using Texts = std::span<const std::string>;
using Ids = std::vector<int>;

// Parses one text as T and gives nothing when that fails. A type without a branch here ends at the
// last return, so a call with such a parameter, like the bool of SetIsChatPushCall or the Ids of
// AddRoomUser, is refused whatever was typed.
template <class T>
std::optional<T> Read(const std::string& text) {
  if constexpr (std::is_same_v<T, int>) return ParseInt(text);
  if constexpr (std::is_same_v<T, float>) {
    const auto number = ParseDouble(text);
    // The number is parsed as a double and then narrowed, so digits beyond a float's precision are
    // lost.
    return number ? std::optional(static_cast<float>(*number)) : std::nullopt;
  }
  // A text is taken as it is, even an empty one, so a name left blank doesn't stop the call.
  if constexpr (std::is_same_v<T, std::string>) return text;
  return {};
}

// Wraps a plain function so that it can be called with texts. Args is deduced from the function
// pointer, so a parameter's type in the lambda decides how its text is read, and no entry needs
// parsing of its own.
template <class... Args>
std::function<bool(Texts)> Reading(void (*call)(Args...)) {
  return [call](Texts texts) {
    // A wrong number of texts counts as unreadable. The check also keeps the indexing below within
    // the span.
    if (texts.size() != sizeof...(Args)) return false;
    size_t next = 0;
    // The braces matter: they evaluate their elements from left to right, so next++ hands the
    // first text to the first parameter. In the parentheses of a function call the order would be
    // open.
    const std::tuple<std::optional<Args>...> arguments{Read<Args>(texts[next++])...};
    return std::apply(
        [call](const auto&... values) {
          // All arguments are checked before the call, so one bad text among several sends
          // nothing. Without parameters the fold over && is true, and the call goes out.
          const bool isComplete = (values.has_value() && ...);
          if (isComplete) call(*values...);
          return isComplete;
        },
        arguments);
  };
}

// The last argument is a lambda with a parameter for each name.
template <class F>
ApiTester::Method Make(const char* category, const char* name, std::vector<std::string> parameters, F call) {
  // The plus turns the lambda into a function pointer, from which Reading can deduce the parameter
  // types. This works for lambdas without captures, so an entry can't hold state.
  return {category, name, std::move(parameters), Reading(+call)};
}

// Builds the table. The labels are for display, while the lambda's parameters decide how many
// texts are needed, so both must agree in number and order: CardProtect has two labels and takes
// two ints, of which the second means true when it is 1.
std::vector<ApiTester::Method> MakeMethods() {
  constexpr auto nothing = [] {};
  // Entries with this lambda or the one above send nothing. This one still wants a readable whole
  // number before invoke gives true.
  constexpr auto nothingWithId = [](int) {};
  return {
      Make("Card", "GetCardDataList", {}, [] { CardApi::GetCardDataList(); }),
      Make("Card", "CardSell", {}, [] { CardApi::CardSell({0}); }),
      Make("Card", "CardPreEvolution", {"cardDataId"}, [](int id) { CardApi::PreEvolution(id); }),
      Make("Card", "CardEvolution", {"cardDataId"}, [](int id) { CardApi::Evolution(id); }),
      Make("Card", "CardPreMerge", {"baseCardDataId"}, nothingWithId),
      Make("Card", "CardMerge", {"baseCardDataId"}, nothingWithId),
      Make("Card", "CardLimitBreak", {"baseCardDataId"}, nothingWithId),
      Make("Card", "CardPreLimitBreak", {"baseCardDataId"}, nothingWithId),
      Make("Card", "CardProtect", {"cardDataId", "isProtect"},
           [](int id, int isProtect) { CardApi::ProtectCard(id, isProtect == 1); }),
      Make("Character", "GetCharacterDataList", {}, [] { CharacterApi::GetCharacterDataList(); }),
      Make("Chat", "SetChatName", {"roomId", "roomName"},
           [](int room, std::string name) { ChatApi::SetChatName({room, name}); }),
      Make("Chat", "RemoveRoomUser", {"roomId", "removeUserId"},
           [](int room, int user) { ChatApi::RemoveRoomUser({room, user}); }),
      Make("Chat", "GetFixedMessageList", {}, [] { ChatApi::GetFixedMessageList(); }),
      Make("Chat", "SetIsChatPushCall", {"isChatPushCall"}, [](bool isOn) { ChatApi::SetIsChatPushCall({isOn}); }),
      Make("Chat", "GetNewMessage", {}, [] { ChatApi::GetNewMessage(); }),
      Make("Chat", "AddRoomUser", {"roomId", "addUserIdList"},
           [](int room, Ids users) { ChatApi::AddRoomUser({room, users}); }),
      Make("Chat", "GetRoomLatestMessageList", {}, [] { ChatApi::GetRoomLatestMessageList(); }),
      Make("Config", "GetConfig", {}, [] { ConfigApi::GetConfig({}); }),
      Make("Deck", "GetDeckDataList", {}, [] { DeckApi::GetDeckDataList(); }),
      Make("Deck", "GetDeckDetailDataList", {"deckDataId"}, [](int id) { DeckApi::GetDeckDetailDataList({id}); }),
      Make("Deck", "UpdateDeckCardData", {"deckDataId"}, nothingWithId),
      Make("Deck", "UpdateIsGvgDeck", {"deckDataId"}, [](int id) { DeckApi::UpdateIsGvgDeck({id}); }),
      Make("Deck", "CopyDeck", {"deckDataId"}, [](int id) { DeckApi::CopyDeck({id}); }),
      Make("Deck", "DeleteDeck", {"deckDataId"}, [](Ids ids) { DeckApi::DeleteDeck({ids}); }),
      Make("Deck", "RenameDeck", {"deckDataId", "deckName"},
           [](int id, std::string name) { DeckApi::RenameDeck({id, name}); }),
      Make("Deck", "CreateDeck", {"deckName"}, [](std::string name) { DeckApi::CreateDeck({{259, 205}, name}); }),
      Make("Guild", "GuildJoinRequestList", {}, [] { GuildApi::GuildJoinRequestList(); }),
      Make("Guild", "GuildInvitationList", {}, [] { GuildInvitationApi::GuildInvitationList(); }),
      Make("LgoinBonus", "GetLoginBonusData", {}, [] { LoginBonusApi::GetLoginBonusData(); }),
      Make("PresentBox", "GetPresentData", {}, [] { PresentBoxApi::GetPresentData(); }),
      Make("PresentBox", "GainPresent", {}, nothing),
      Make("Profile", "GetTargetProfileData", {"targetUserId"}, [](int id) { ProfileApi::GetTargetProfileData({id}); }),
      Make("Profile", "GetVarekTargetProfileData", {"targetUserId"},
           [](int id) { ProfileApi::GetVarekTargetProfileData({id}); }),
      Make("Profile", "SetComment", {"comment"}, [](std::string comment) { ProfileApi::SetComment({comment}); }),
      Make("Profile", "SetProfileUserName", {"userName"}, [](std::string name) { ProfileApi::SetUserName(name); }),
      Make("Profile", "SetLeaderCard", {"cardDataId"}, [](int id) { ProfileApi::SetLeaderCard({id}); }),
      Make("Tutorial", "GetNextTutorialMstId", {"currentTutorialMstId"},
           [](int step) {
             // Step 0 stands for a start without a current step and takes the overload without
             // arguments. Other steps are passed on, with the two remaining arguments left empty.
             if (step == 0)
               TutorialApi::GetNextTutorialMstId();
             else
               TutorialApi::GetNextTutorialMstId(step, {}, {});
           }),
      Make("Tutorial", "GetTutorialCardInfo", {"currentTutorialMstId"},
           [](int step) { TutorialApi::GetTutorialCardInfo({step}); }),
      Make("Tutorial", "GetTutorialQuestInfo", {}, [] { TutorialApi::GetTutorialQuestInfo(); }),
      Make("Tutorial", "GetTutorialQuestResultInfo", {}, [] { TutorialApi::GetTutorialQuestResultInfo(); }),
      Make("Tutorial", "SetUserName", {"name"}, [](std::string name) { TutorialApi::SetUserName({name}); }),
      Make("Tutorial", "SetFavoriteMember", {"kavriMemberMstId"}, [](int id) { TutorialApi::SetFavoriteMember({id}); }),
      Make("Tutorial", "AgreeLegalDocument", {}, [] { TutorialApi::AgreeLegalDocument(); }),
      Make("Tutorial", "GetTutorialStoryMstList", {"tutorialMstId"},
           [](int id) { TutorialStoryApi::GetTutorialStoryMstList(id); }),
      Make("MiniTutorial", "GetMiniTutorialStoryMstList", {"miniTutorialMstId"},
           [](int id) { TutorialStoryApi::GetMiniTutorialStoryMstList(id); }),
      Make("MiniTutorial", "GetUserMiniTutorialData", {}, [] { MiniTutorialApi::GetUserMiniTutorialData(); }),
      Make("MiniTutorial", "FinishMiniTutorial", {"miniTutorialMstId"},
           [](int id) { MiniTutorialApi::FinishMiniTutorial(static_cast<MiniTutorialType>(id)); }),
      Make("Tutorial", "DebugInitData", {}, [] { TutorialApi::DebugInitData(); }),
  };
}

}  // namespace

// The table is made once and lives as long as the process, so references to it and pointers from
// Find stay valid. Nothing may be added later, as a growing vector would move its entries.
const std::vector<ApiTester::Method>& ApiTester::Methods() {
  static const auto& methods = *new std::vector(MakeMethods());
  return methods;
}

// Looks by name alone, without the category, and gives null for an unknown or empty name. The
// first match wins, so a new entry needs a name that no other category uses either.
const ApiTester::Method* ApiTester::Find(const std::string& name) {
  const auto found = std::ranges::find(Methods(), name, &Method::name);
  return found == Methods().end() ? nullptr : &*found;
}

// Lists each category once, at the place of its first entry. Tutorial comes before MiniTutorial
// and isn't repeated for DebugInitData, which follows later in the table.
std::vector<std::string> ApiTester::Categories() {
  std::vector<std::string> categories;
  for (const Method& method : Methods())
    if (!std::ranges::count(categories, method.category)) categories.push_back(method.category);
  return categories;
}

}  // namespace Varek::Test::Api
