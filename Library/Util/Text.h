#pragma once

#include <map>
#include <string>
#include <vector>

namespace Zentik
{
/// False when either is null.
bool isStringEqual(const char* one, const char* other);
bool isSubString(const char* text, const char* part);

/// False, and the field stays as it is, for a null text.
bool assignUnlessNull(std::string& field, const char* text);

/// True when something was replaced. What was put in is not searched again.
bool replaceFirst(std::string& text, const char* pattern, const char* replacement);
bool replaceAll(std::string& text, const char* pattern, const char* replacement);

std::string reverse(const char* text);
std::string getStdStringFromInt(int number);

/// Appends the pieces between any of the delimiters, without empty ones.
void stringSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces);

/// Copies at most this many bytes in capital letters. No zero byte follows them.
void toUpper(char* out, const char* text, int count);

/// Counts characters, not bytes.
int utf8Len(const char* text);
/// Finds the first and the last byte of `count` characters from character `start` on.
bool utf8Cut(const char* text, int start, int count, int& first, int& last);

/// Writes a number with its digits in groups of three.
void thousandsSeperate(long long number, const char* separator, std::string& out);

void removeCharsFromString(std::string& text, const char* characters);

/// Reads "a:1,b:2".
void parseStringToMap(std::string text, std::map<std::string, std::string>& map);

/// Names of lists carry "[]".
bool isArraySymbol(const std::string& name);
std::string filterArraySymbol(const std::string& name);

/// Always empty.
std::string getEmoji(const std::string& name);
}
