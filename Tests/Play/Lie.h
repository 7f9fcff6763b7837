#pragma once

#include <random>
#include <string>

/// Drops, retypes or exaggerates so many values somewhere in a JSON document, and says which, in lines such as
/// "map/map/3/x = -1". Branches of the document are equally likely, however large they are. Nothing happens to a text
/// that is no document.
std::string tellLies(std::string& document, int count, std::mt19937& random);

/// The same for the text of one element of a property list.
std::string tellLieInPropertyList(std::string& list, std::mt19937& random);
