#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// The only way to make a path from a name that came from outside (a server, a bundle's index). Empty, with a line in
// the log, when the name is absolute, climbs with "..", holds a NUL or passes a link.
std::optional<std::string> SafeJoin(std::string_view folder, std::string_view name);

// The whole file, or empty when there is none or it can't be read; the latter is logged.
std::optional<std::string> ReadFile(const std::string& path);

// Replaces the whole file and makes missing folders. Whenever the program is killed, the file holds the old bytes or
// the new ones. False, with a line in the log, when it could not be written; the old bytes are then still there.
bool WriteFile(const std::string& path, std::string_view bytes);

// Moves a file that can't be understood out of the way, to "NAME.broken", and gives that path. A file that was kept
// earlier stays: the next ones are numbered.
std::string KeepAsBroken(const std::string& path);

// Empties a folder; links in it are removed, never followed. False, with a line in the log, when something could not
// be removed. Refuses a link, "/", the home directory and every folder that holds it.
bool ClearFolder(const std::string& folder);

// What ClearFolder refuses, for those who delete by rules of their own.
bool IsProtectedFolder(const std::string& folder);

}  // namespace Engine
