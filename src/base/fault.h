#pragma once
#include <string>
#include <string_view>

// What whoever runs the servers has to mend: a setting, an address, a table, a package. The standard error tells it
// once, and so does the log inside the game when there is one.
void reportFault(const std::string& line);

std::string xmlFault(std::string_view);  // where and why a text is not well-formed
