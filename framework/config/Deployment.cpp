/*
 * Turns one JSON text into a Deployment and refuses it at the first mistake, with a message that
 * gives the file, the key and the problem. Parse walks the tables of keys, and a Section checks
 * the values as it fetches them. Load parses a file as it is; TextWithPort edits the raw text
 * before it is parsed, and FillPort later puts the real port into the parsed addresses. SetCurrent
 * stores the result for the process, and Current throws until that has happened.
 */
#include "framework/config/Deployment.h"

#include <arpa/inet.h>
#include <fmt/format.h>

#include <stdexcept>

#include "engine/data/Json.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "partner/social_kit/SocialKitSettings.h"

namespace Korvo {
namespace {

using Engine::Json;

// Ties a JSON key to the member it fills, so that one loop reads a whole table. A row makes its
// key required, as Section::Text throws when it is missing or empty.
template <class Owner>
struct TextKey {
  const char* key;
  std::string Owner::* field;
};

// Paths are added to a server ("https://api.example.com") and to a folder ("https://example.com/assetbundle/"). The
// relay calls the internal server inside the servers' own network, where plain http will do.
enum class AddressOf { Server, InternalServer, Folder, Page };

struct AddressKey {
  const char* key;
  std::string RegionServers::* field;
  AddressOf kind = AddressOf::Page;
};

// The kind selects the rules in ProblemOfAddress; a row without one is a Page, which may end with
// or without a slash. FillPort walks this table too, so an address that may carry port 0 belongs
// here or in serverKeys.
constexpr AddressKey addressKeys[] = {
    {"gameServer", &RegionServers::gameServer, AddressOf::Server},
    {"gameServerInternal", &RegionServers::gameServerInternal, AddressOf::InternalServer},
    {"cdnServer", &RegionServers::cdnServer, AddressOf::Server},
    {"gvgRelay", &RegionServers::gvgRelay},
    {"chatRelay", &RegionServers::chatRelay},
    {"questRelay", &RegionServers::questRelay},
    {"assetBundles", &RegionServers::assetBundles, AddressOf::Folder},
    {"resourceFiles", &RegionServers::resourceFiles, AddressOf::Folder},
    {"webContents", &RegionServers::webContents, AddressOf::Folder},
    {"contactForm", &RegionServers::contactForm},
    {"storePage", &RegionServers::storePage},
    {"paymentServer", &RegionServers::paymentServer, AddressOf::Server},
    {"moderationServer", &RegionServers::moderationServer, AddressOf::Server},
};

constexpr TextKey<RegionServers> regionTextKeys[] = {
    {"partnerAppId", &RegionServers::partnerAppId},
    {"paymentAppSecret", &RegionServers::paymentAppSecret},
    {"moderationAppSecret", &RegionServers::moderationAppSecret},
};

constexpr TextKey<Deployment> textKeys[] = {
    {"cryptKey", &Deployment::cryptKey},
    {"hashKey", &Deployment::hashKey},
    {"hashSalt", &Deployment::hashSalt},
    {"loginKeySeed", &Deployment::loginKeySeed},
    {"archivePassword", &Deployment::archivePassword},
    {"socialAppId", &Deployment::socialAppId},
    {"adsAppKey", &Deployment::adsAppKey},
    {"attributionAppToken", &Deployment::attributionAppToken},
    {"firstBootEventToken", &Deployment::firstBootEventToken},
    {"crashSecretIos", &Deployment::crashSecretIos},
    {"crashSecretAndroid", &Deployment::crashSecretAndroid},
    {"storedTextKey", &Deployment::storedTextKey},
    {"storedTextVector", &Deployment::storedTextVector},
    {"documentsDomain", &Deployment::documentsDomain},
    {"documentsPassword", &Deployment::documentsPassword},
    {"profileMaker", &Deployment::profileMaker},
    {"stagingProfileMaker", &Deployment::stagingProfileMaker},
    {"socialAccountPage", &Deployment::socialAccountPage},
    {"socialAccountPageKr", &Deployment::socialAccountPageKr},
    {"socialPostPage", &Deployment::socialPostPage},
    {"probeAddress", &Deployment::probeAddress},
};

constexpr TextKey<Deployment> serverKeys[] = {
    {"documentsServer", &Deployment::documentsServer},
    {"servicesServer", &Deployment::servicesServer},
};

// Empty when there is none, and for "user@host", which reads like another host.
std::string HostOf(std::string_view address) {
  const std::string_view authority = address.substr(0, address.find_first_of("/?#"));
  if (authority.find('@') != std::string_view::npos) return {};
  // The colons inside an IPv6 address don't start a port, so "[::1]:8080" gives "[::1]". Without
  // the closing bracket, npos + 1 wraps to 0 and the host comes out empty.
  if (authority.starts_with('[')) return std::string(authority.substr(0, authority.find(']') + 1));
  return std::string(authority.substr(0, authority.find(':')));
}

bool IsLoopback(const std::string& host) {
  in_addr address{};
  if (inet_pton(AF_INET, host.c_str(), &address) == 1) return ntohl(address.s_addr) >> 24 == 127;
  return host == "localhost" || host == "[::1]";
}

std::string ProblemOfAddress(std::string_view address, AddressOf kind) {
  const size_t schemeEnd = address.find("://");
  const std::string_view scheme = address.substr(0, schemeEnd);
  // Without "://" the scheme is the whole address, so a bare "https" would pass the comparison;
  // the npos check catches it.
  if (schemeEnd == std::string_view::npos || (scheme != "https" && scheme != "http"))
    return "must begin with https:// or http://";
  const std::string host = HostOf(address.substr(schemeEnd + 3));
  if (host.empty()) return "names no host";
  // IsLocal relies on this rule: in a parsed deployment, a game server with plain http is on a
  // loopback host.
  if (scheme == "http" && kind != AddressOf::InternalServer && !IsLoopback(host))
    return "must use https: plain http is for this machine only";
  const bool isServer = kind == AddressOf::Server || kind == AddressOf::InternalServer;
  if (isServer && address.ends_with('/')) return "must not end with a slash";
  if (kind == AddressOf::Folder && !address.ends_with('/')) return "must end with a slash";
  return {};
}

// Reads one object of the file and knows its place in it, for the messages.
class Section {
 public:
  Section(const Json& node, std::string place) : node(node), place(std::move(place)) {
    if (!node.IsObject()) Fail("", "must be an object");
  }

  [[noreturn]] void Fail(std::string_view key, std::string_view problem) const {
    // For the AP game server in config.json, place has grown to "config.json: regions.AP.", so the
    // message reads "config.json: regions.AP.gameServer: is missing".
    throw std::runtime_error(fmt::format("{}{}: {}", place, key, problem));
  }

  const Json& Get(const char* key) const {
    if (!node.Has(key)) Fail(key, "is missing");
    return node[key];
  }

  const std::string& Text(const char* key) const {
    const std::string& text = Get(key).Text();
    if (text.empty()) Fail(key, "must be a text that is not empty");
    return text;
  }

  const std::string& Address(const char* key, AddressOf kind) const {
    if (const std::string problem = ProblemOfAddress(Text(key), kind); !problem.empty()) Fail(key, problem);
    return Text(key);
  }

  Section Inner(const char* key) const { return {Get(key), place + key + "."}; }
  bool Has(const char* key) const { return node.Has(key); }

 private:
  // Only a reference: the parsed root must outlive its sections, as it does inside Parse.
  const Json& node;
  std::string place;
};

RegionServers ReadRegion(const Section& section) {
  RegionServers region;
  for (const auto& [key, field] : regionTextKeys) region.*field = section.Text(key);
  for (const auto& [key, field, kind] : addressKeys) region.*field = section.Address(key, kind);
  return region;
}

int ReadRelayProtocol(const Section& section) {
  const int protocol = section.Get("relayProtocol").Int();
  if (protocol != 3 && protocol != 4) section.Fail("relayProtocol", "must be 4 or 3");
  return protocol;
}

std::array<int64_t, 5> ReadAttributionSecret(const Section& section) {
  const Json& numbers = section.Get("attributionSecret");
  // Uninitialized until the loop fills it; the size check comes first, so either all five numbers
  // are set or nothing is returned.
  std::array<int64_t, 5> secret;
  if (numbers.Size() != secret.size()) section.Fail("attributionSecret", "must be five numbers");
  for (size_t i = 0; i < secret.size(); ++i) secret[i] = numbers[i].Int64();
  return secret;
}

std::optional<Engine::DateTime> ReadServiceEnd(const Section& section) {
  // A missing key means the built-in time, while "none" has to be written out to get no end at
  // all.
  const std::string text = section.Has("serviceEndUtc") ? section.Text("serviceEndUtc") : "2023-11-15 05:00:00";
  if (text == "none") return std::nullopt;
  const auto time = Engine::DateTime::Parse(text, "yyyy-MM-dd HH:mm:ss");
  if (!time) section.Fail("serviceEndUtc", "must be \"none\" or a time such as \"2023-11-15 05:00:00\"");
  return time->WithKind(Engine::DateTime::Kind::Utc);
}

// SocialKitSettings reads this section for itself, when it is first needed; a mistake in it is told at the start.
void CheckSocial(const Section& section) {
  // The values are dropped; these calls matter only because they throw. The settings below are
  // likewise filled just to learn whether the conversion works.
  for (const char* key : {"lineServer", "twitterServer", "facebookServer"}) section.Address(key, AddressOf::Server);
  for (const char* key : {"facebookPage", "makersPage"}) section.Address(key, AddressOf::Page);
  section.Text("facebookPageId");
  section.Inner("accounts");
  HolvetGameLib::SocialKit::SocialKitSettings settings;
  if (std::string error; !Engine::FromJson(section.Get("SocialKitSettings"), settings, error))
    section.Fail("SocialKitSettings", error);
}

std::optional<Deployment>& CurrentDeployment() {
  // Never destroyed, so a reference from Current stays valid even while the static objects are
  // torn down at exit.
  static auto& current = *new std::optional<Deployment>;
  return current;
}

}  // namespace

Deployment Deployment::Parse(const std::string& json, const std::string& origin) {
  std::string error;
  const std::optional<Json> root = Json::Parse(json, &error);
  if (!root) throw std::runtime_error(origin + ": " + error);
  const Section section(*root, origin + ": ");
  Deployment deployment;
  // The readers throw at the first problem, so a file with several mistakes reports them one at a
  // time, in the order of these steps.
  for (const auto& [key, field] : textKeys) deployment.*field = section.Text(key);
  for (const auto& [key, field] : serverKeys) deployment.*field = section.Address(key, AddressOf::Server);
  for (const char* key : {"storedTextKey", "storedTextVector"})
    if (section.Text(key).size() != 16) section.Fail(key, "must have 16 characters");
  deployment.attributionSecret = ReadAttributionSecret(section);
  deployment.relayProtocol = ReadRelayProtocol(section);
  deployment.serviceEndUtc = ReadServiceEnd(section);
  const Section regions = section.Inner("regions");
  deployment.ap = ReadRegion(regions.Inner("AP"));
  deployment.us = ReadRegion(regions.Inner("US"));
  CheckSocial(section.Inner("social"));
  return deployment;
}

static std::string Read(const std::string& path) {
  const std::optional<std::string> json = Engine::ReadFile(path);
  if (!json) throw std::runtime_error("The deployment file " + path + " can't be read");
  return *json;
}

Deployment Deployment::Load(const std::string& path) { return Parse(Read(path), path); }

std::string Deployment::TextWithPort(const std::string& path, int port) {
  const std::string json = Read(path);
  // Works on the raw text, so the spacing must be as here, with one space after the colon. The
  // host part excludes colons, so a "[::1]" address doesn't match, nor does one with https or
  // without a port.
  const auto server = Engine::Regex(R"re("gameServer": "http://[^/:"]+(:\d+)")re").Matches(json);
  if (server.empty()) throw std::runtime_error(path + ": gameServer: names no port of this machine");
  return Engine::Replace(json, server[0].groups[0], ':' + std::to_string(port));
}

const Deployment& Deployment::Current() {
  if (!CurrentDeployment()) throw std::logic_error("The deployment is read before the start-up has set it");
  return *CurrentDeployment();
}

void Deployment::SetCurrent(Deployment deployment) { CurrentDeployment() = std::move(deployment); }

void Deployment::FillPort(int port) {
  constexpr std::string_view freePort = ":0";
  const auto fill = [&](std::string& address) {
    const size_t start = address.find("://") + 3;
    const size_t end = std::min(address.find('/', start), address.size());
    // The colon is part of the comparison, so ":8080" isn't taken for port 0.
    if (std::string_view(address).substr(start, end - start).ends_with(freePort))
      address.replace(end - 1, 1, std::to_string(port));
  };
  for (RegionServers* region : {&ap, &us})
    for (const auto& address : addressKeys) fill(region->*address.field);
  for (const auto& server : serverKeys) fill(this->*server.field);
}

}  // namespace Korvo
