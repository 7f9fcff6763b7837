/*
 * Escapes line breaks, null characters, quotes and backslashes, and copies the rest unchanged.
 */
#include "Game/Common/Scripting/ScriptText.h"

std::string quoteForScript(const std::string& text)
{
    std::string quoted = "\"";
    for (const char letter : text)
    {
        // Three digits keep a following digit apart: null and 7 become \0007.
        if (letter == '\n')
            quoted += "\\n";
        else if (letter == '\r')
            quoted += "\\r";
        else if (letter == '\0')
            quoted += "\\000";
        else
        {
            if (letter == '"' || letter == '\\')
                quoted += '\\';
            quoted += letter;
        }
    }
    return quoted + '"';
}
