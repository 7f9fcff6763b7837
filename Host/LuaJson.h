#pragma once

#include <string>
#include <string_view>

struct lua_State;

/// JSON as the server's rules see it.
///
/// Objects become tables, and members named like whole numbers get number keys: `storage[2004]`. Arrays become lists,
/// which is what `list{}` makes in Lua; only a list turns into an array again. Members that are null are left out.
/// Numbers of more than 53 bits stay texts.
namespace LuaJson
{
/// Offers `list` to the rules: a table made by it is written as an array, even when it is empty.
void open(lua_State* lua);

/// Leaves the value on the stack. False for what is no JSON or too deeply nested; then nothing is left there.
/// With readNumbers, texts that look like numbers become numbers, when tostring() gives the same text again.
bool push(lua_State* lua, std::string_view json, bool readNumbers = false);
/// The same for one text.
void pushText(lua_State* lua, const std::string& text, bool readNumbers);

/// The value on the stack as JSON, its members in order. Throws std::runtime_error for what JSON can't tell, such as a
/// function or a table inside itself.
std::string write(lua_State* lua, int index);
}
