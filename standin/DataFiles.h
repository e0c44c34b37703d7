#pragma once
#include "engine/data/Json.h"

// The stand-in's data stands in a file for each feature, so that nobody edits a file that everybody edits. What can't
// be used throws std::runtime_error, with a text that says where and why.
namespace Standin {

// Null when there is no such file.
Engine::Json ReadJsonFile(const std::string& file);

// The JSON files in a folder and in those inside it, in the order of their paths.
std::vector<std::string> JsonFilesIn(const std::string& folder);

// What all files in a folder say, as one object: lists of one name are joined, and objects of one name are merged. A
// value that two files give is a mistake.
Engine::Json ReadMerged(const std::string& folder);

}  // namespace Standin
