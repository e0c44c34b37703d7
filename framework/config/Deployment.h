#pragma once
#include <array>
#include <optional>
#include <string>

#include "engine/data/DateTime.h"

namespace Korvo {

// The servers of one region and what the partner's services know this game by. Every address has its scheme; one that
// others extend ends with "/".
struct RegionServers {
  std::string gameServer;          // without a path: "https://api.example.com"
  std::string gameServerInternal;  // the same server as the relay reaches it
  std::string cdnServer;
  std::string gvgRelay;  // "{0}" stands for the id of the relay server
  std::string chatRelay;
  std::string questRelay;  // "{0}" again
  std::string assetBundles;
  std::string resourceFiles;
  std::string webContents;  // what is read before the login: versions, migration, pre-login data
  std::string contactForm;  // for questions; a language code is added to it
  std::string storePage;    // the game's, until the game server names another
  std::string paymentServer;
  std::string moderationServer;
  std::string partnerAppId;
  std::string paymentAppSecret;
  std::string moderationAppSecret;
};

// Where this client runs against: servers, keys and ids, from one JSON file that the stand-in server reads as well.
struct Deployment {
  RegionServers ap;
  RegionServers us;

  std::string cryptKey;  // the keys of the request and answer bodies are derived from these three
  std::string hashKey;
  std::string hashSalt;
  std::string loginKeySeed;
  std::string archivePassword;  // of the ZIP files that the server publishes
  std::string storedTextKey;    // of the enciphered texts that come with the program; 16 characters, as the vector
  std::string storedTextVector;

  // By what other services know this game.
  std::string socialAppId;
  std::string adsAppKey;
  std::string attributionAppToken;
  std::array<int64_t, 5> attributionSecret{};  // its id and its four parts
  std::string firstBootEventToken;
  std::string crashSecretIos, crashSecretAndroid;

  // Without a path, and the same for all regions.
  std::string documentsServer;
  std::string servicesServer;  // messages, advertisements, events and reports

  // The sign-in to the documents of guild battles, enciphered with the key of the stored texts.
  std::string documentsDomain;
  std::string documentsPassword;

  // Pages outside the game.
  std::string profileMaker, stagingProfileMaker;  // on which players draw their profile
  std::string socialAccountPage, socialAccountPageKr;
  std::string socialPostPage;  // the text to post is added to it

  std::string probeAddress;  // answers when the device is online
  int relayProtocol = 4;     // of engine.io: 4 or 3
  std::optional<Engine::DateTime> serviceEndUtc;

  // Throws std::runtime_error with a text for the person who starts the program: which file, which key, what is wrong.
  static Deployment Load(const std::string& path);
  static Deployment Parse(const std::string& json, const std::string& origin);
  // What such a file says, with the servers of this machine on another port. Throws for one that names no port.
  static std::string TextWithPort(const std::string& path, int port);
  static Deployment LoadOnFreePort(const std::string& path) { return Parse(TextWithPort(path, 0), path); }

  // The deployment of this process. The start-up sets it before anything else reads it; reading it earlier throws.
  static const Deployment& Current();
  static void SetCurrent(Deployment deployment);

  bool IsLocal() const { return us.gameServer.starts_with("http://"); }  // plain http is for this machine only

  // Addresses with port 0 mean a server in this process, which finds a free port: they get that one.
  void FillPort(int port);
};

}  // namespace Korvo
