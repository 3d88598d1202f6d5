#pragma once
#include <cstdint>
#include <string_view>

// Small facts about this device that outlast a run, such as "the shortcut has been saved". Where the device keeps
// nothing they last as long as the program.
namespace SharedObjectUtil {

constexpr std::string_view FILE = "flags.xml";  // in the storage folder

bool hasKey(std::string_view key);
int32_t read(std::string_view key);  // a truth reads as 1 or 0; 0 without a value
void write(std::string_view key, bool value);
void write(std::string_view key, int32_t value);
void forget();  // what is in memory; the next call reads the file again

}  // namespace SharedObjectUtil
