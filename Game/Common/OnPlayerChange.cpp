#include "Game/Common/OnPlayerChange.h"

#include <vector>

namespace
{
/// It must be there before any source's own statements.
std::vector<void (*)()>& owners()
{
    static std::vector<void (*)()> functions;
    return functions;
}
}

OnPlayerChange::OnPlayerChange(void (*forget)())
{
    owners().push_back(forget);
}

void OnPlayerChange::forgetLastPlayer()
{
    for (void (*const forget)() : owners())
        forget();
}
