#include "engine/data/Text.h"
#include "framework/sns/KorvoSNS.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "standin/SampleTexts.h"
#include "standin/Sentences.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/GuildCollections.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/EventGuide.h"
#include "standin/quest/QuestBattles.h"
#include "standin/server/ApiError.h"
#include "standin/server/SiteAddress.h"
#include "standin/server/WebPage.h"
#include "standin/shop/Purse.h"

namespace Standin {

namespace {

using Engine::ParseInt;
using Engine::Replace;

constexpr int listedAnnouncements[] = {1, 2, 3, 4, 94, 95};  // the others open where they explain something

std::string Escaped(const std::string& text) { return Replace(Replace(text, "&", "&amp;"), "<", "&lt;"); }

// An announcement's file begins with its picture and its heading, which are its entry here.
std::string Entries(const PageRequest& request) {
  constexpr std::string_view headingEnd = "</h1>";
  std::string entries;
  for (const int id : listedAnnouncements) {
    const std::string text = request.Text(fmt::format("announce/{}", id));
    entries +=
        fmt::format(R"(<a class="entry" id="announcement{0}" href="/web/announce/body?announceMstId={0}">{1}</a>)", id,
                    text.substr(0, text.find(headingEnd) + headingEnd.size()));
  }
  return entries;
}

std::string Announcements(const PageRequest& request) {
  const std::string reader = request.player ? UserDataOf(*request.player).name : "";
  return Replace(request.Text("announce/index"), "{name}", reader.empty() ? "" : ", " + Escaped(reader)) +
         Entries(request);
}

std::string OfficialPage(const PageRequest& request) { return request.Text("social/game") + Entries(request); }

// What the reader and their guild have found this week.
std::string Collection(const PageRequest& request) {
  const auto found = request.player ? CollectionOf(*request.player, 0) : Varek::GuildEventDataRes();
  return Replace(Replace(request.Text("announce/91"), "{found}", std::to_string(found.userTotalPoint)), "{guildFound}",
                 std::to_string(found.guildTotalPoint));
}

std::string BodyOf(int announceMstId, const PageRequest& request) {
  constexpr int collection = 91;
  if (announceMstId == collection) return Collection(request);
  if (announceMstId > firstEventGuide) return EventGuide(request, announceMstId - firstEventGuide);
  const std::string& site = request.world.config.One<SiteAddress>().url;
  const std::string text = Replace(request.Text(fmt::format("announce/{}", announceMstId)), "{day}",
                                   std::to_string(DayOfSeason(request.world)));
  return Replace(text, "{port}", site.substr(site.rfind(':') + 1));
}

std::string Announcement(const PageRequest& request) {
  constexpr int badRequest = 400;
  const auto id = ParseInt(request.Argument("announceMstId"));
  if (!id) throw ApiError(badRequest, "An announcement is needed");
  const std::string page = BodyOf(*id, request);
  return request.Argument("isHideBackButton") == "1" ? page : page + request.Text("announce/back");
}

// Who sat at the long table. A ticket brings no battle, and only its owner.
std::string Guests(const PageRequest& request) {
  std::string names;
  const auto questDataId = ParseInt(request.Argument("questDataId")).value_or(0);
  const auto add = [&](const std::string& name) { names += "<li>" + Escaped(name) + "</li>"; };
  if (request.player && questDataId > 0) {
    for (const auto& member : OutcomeOf(*request.player, questDataId).party) add(TextFor(request.player, member.name));
  } else if (request.player) {
    add(UserDataOf(*request.player).name);
  }
  return Replace(request.Text("quest/guests"), "{guests}", names);
}

// What a player is about to share, which each network finds at another place of its address.
std::string Post(const PageRequest& request) {
  std::string words = request.Argument("text") + request.Argument("quote");
  if (words.empty() && !request.query.Pairs().empty()) words = request.query.Pairs().front().first;
  return Replace(request.Text("social/post"), "{words}", Escaped(words));
}

Player& ReaderOf(const PageRequest& request) {
  constexpr int unauthorized = 401;
  if (!request.player) throw ApiError(unauthorized, "Nobody is logged in");
  return *request.player;
}

std::string Raffle(const PageRequest& request) {
  Player& reader = ReaderOf(request);
  const auto say = [&](const char* text) { return Translated(reader, text); };
  return fmt::format(
      R"(<img src="/web/pictures/banner-moonstones.png"><h1>{}</h1><p>{}</p><p>{}</p><h2>{}</h2><p>{}</p>)",
      say("The Raffle"),
      say("The doorman holds out a hat. Whoever draws behind this door has a ticket in it, one a day."),
      say("One ticket in ten wins 50 Magic Crystals."), say("Your ticket"), say(RaffleResult(reader)));
}

std::string Filled(std::string page, const std::vector<std::pair<std::string, std::string>>& values) {
  for (const auto& [mark, value] : values) page = Replace(page, "{" + mark + "}", Escaped(value));
  return page;
}

// What players show others of themselves and of their guild.
std::string ProfileCard(const PageRequest& request) {
  Player& reader = ReaderOf(request);
  const auto& user = UserDataOf(reader);
  const auto* job =
      request.world.Master().Find(&Varek::Data::Mst::CharacterMstRecord::characterMstId, user.currentCharacterMstId);
  const StoredGuild* guild = GuildOf(reader);
  return Filled(request.Text("documents/profile"), {{"name", user.name},
                                                    {"job", job ? Translated(reader, job->name) : ""},
                                                    {"rank", std::to_string(user.level)},
                                                    {"power", std::to_string(user.currentTotalPower)},
                                                    {"guild", guild ? guild->data.guildName : "-"}});
}

std::string GuildCard(const PageRequest& request) {
  const StoredGuild* guild = GuildOf(ReaderOf(request));
  const auto data = guild ? GuildDataOf(request.world, *guild) : Varek::GuildDataRecord();
  return Filled(request.Text("documents/guild_profile"), {{"guild", data.guildName},
                                                          {"master", data.masterName},
                                                          {"level", std::to_string(data.guildLevel)},
                                                          {"members", std::to_string(data.joinMember)},
                                                          {"wins", std::to_string(data.gvgWin)}});
}

std::string Crystals(const PageRequest& request) {
  const std::string page = request.Text("documents/crystals");
  if (!request.player) return page;  // on the title
  const Gems& gems = GemsOf(*request.player);
  return page + Filled(request.Text("documents/purse"),
                       {{"free", std::to_string(gems.free)}, {"bought", std::to_string(gems.charge)}});
}

// The game adds what a player would have to name.
std::string Contact(const PageRequest& request) {
  std::string page = request.Text("documents/contact");
  for (const auto& [argument, text] : {std::pair{"x_uid", "player"}, {"refund_code", "refund"}})
    if (const std::string value = request.Argument(argument); !value.empty())
      page += Filled(request.Text(fmt::format("documents/contact_{}", text)), {{"value", value}});
  return page;
}

// For developers.
std::string Tools(const PageRequest& request) {
  Player& reader = ReaderOf(request);
  const auto& user = UserDataOf(reader);
  return Filled(request.Text("debug/index"), {{"name", user.name},
                                              {"id", std::to_string(user.userId)},
                                              {"rank", std::to_string(user.level)},
                                              {"gold", std::to_string(user.money)},
                                              {"gems", std::to_string(GemsOf(reader).Total())}});
}

WebPage::Write File(std::string name) {
  return [=](const PageRequest& request) { return request.Text(name); };
}

WebPage::Write Document(const std::string& name) { return File("documents/" + name); }

const WebPage pages[] = {
    {"/web/announce", Announcements},
    {"/web/announce/index", Announcements},
    {"/web/announce/body", Announcement},
    {"/web/announce/body/", Announcement},
    {"/web/terms", [](const PageRequest& request) { return Document("terms")(request) + Document("agree")(request); }},
    {"/web/legal_document/get_terms_document", Document("terms")},
    {"/web/legal_document/get_crystal_terms_document", Crystals},
    {"/web/legal_document/get_trading_and_payment_document", Document("payment")},
    {"/web/legal_document/get_message_agreement", Document("chat")},
    {"/web/legalDocument/getPrivacyPolicyDocument", Document("privacy")},
    {"/web/contact_us", Contact},
    {"/web/guild_event/top", Collection},
    {"/web/gacha/raffle", Raffle},
    {"/web/guild/profile_maker", GuildCard},
    {"/web/profile_maker", ProfileCard},
    {"/web/quest/guests", Guests},
    {"/web/store", File("social/store")},
    {"/web/social/game", OfficialPage},
    {"/web/social/game_kr", OfficialPage},
    {"/web/social/maker", File("social/maker")},
    {Korvo::KorvoSNS::TWITTER_ADDRESS, Post},
    {Korvo::KorvoSNS::LINE_ADDRESS, Post},
    {Korvo::KorvoSNS::FACEBOOK_URL, Post},
    {"/web/debug/index", Tools},
};

}  // namespace

}  // namespace Standin
