#include "Library/Util/CUtils.h"

namespace Zentik
{
void CUtils::trimStr(const char* source, std::string& destination)
{
    std::string trimmed;
    for (; *source; ++source)
    {
        if (*source != ' ' && *source != '\n')
            trimmed += *source;
    }
    destination = std::move(trimmed);
}
}
