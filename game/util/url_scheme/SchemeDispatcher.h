#pragma once
#include <map>
#include <string>

#include "game/Varek.h"

namespace Varek::Util::UrlScheme {

enum class UrlSchemeType { None, TransitionScene };

using LinkQuery = std::map<std::string, std::string>;

// Answers the links of one host. It holds a valid link until that has been followed, or another one comes.
class SchemeDispatcher {
 public:
  SchemeDispatcher(UrlScheme::UrlSchemeType type, std::string host) : type(type), host(std::move(host)) {}
  virtual ~SchemeDispatcher() = default;

  UrlScheme::UrlSchemeType UrlSchemeType() const { return type; }
  bool Enabled() const { return enabled; }

  virtual bool CanDispatch() const = 0;
  virtual bool Validate(const LinkQuery& paramDict) const = 0;
  virtual void Execute(const LinkQuery& paramDict) = 0;
  virtual void Disable();

  void SetUrl(const std::string& linkHost, const LinkQuery& linkParam);
  void Dispatch() { Execute(LinkQuery(param)); }

 private:
  const UrlScheme::UrlSchemeType type;
  const std::string host;
  bool enabled = false;
  LinkQuery param;
};

// Opens a screen: "…://viewpage?pagename=guildtop&gid=123", "…=profiletop&uid=5", "…=gvgeventtop".
class TransitionSceneSchemeDispatcher : public SchemeDispatcher {
 public:
  static constexpr const char *pageNameKey = "pagename", *pageNameGuildTop = "guildtop",
                              *pageNameProfileTop = "profiletop", *pageNameGvgEventTop = "gvgeventtop";

  TransitionSceneSchemeDispatcher() : SchemeDispatcher(UrlSchemeType::TransitionScene, "viewpage") {}

  bool CanDispatch() const override;  // not during the tutorial
  bool Validate(const LinkQuery& paramDict) const override;
  void Execute(const LinkQuery& paramDict) override;
};

}  // namespace Varek::Util::UrlScheme
