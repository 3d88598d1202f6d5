#pragma once
#include <filesystem>
#include <string_view>

// What the client asks for by name. A driver switches it on and writes it down; the sample art is drawn from the list.
namespace AssetRecord {

void start();
void asked(std::string_view kind, std::string_view name, std::string_view domain = "");  // nothing while it is off
void addTo(const std::filesystem::path&);  // at its end, one line each: "clip GameDoor door"

}  // namespace AssetRecord
