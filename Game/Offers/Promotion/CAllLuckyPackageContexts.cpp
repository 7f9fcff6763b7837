/*
 * Owns the lucky packages and answers questions about their validity and end times. Pointers
 * handed out stay good only until clear().
 */
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"

#include "Game/Offers/Promotion/CLuckyPackageContext.h"

#include <algorithm>

CAllLuckyPackageContexts::CAllLuckyPackageContexts() = default;

// Defined here, where CLuckyPackageContext is complete, as unique_ptr needs that to delete it.
CAllLuckyPackageContexts::~CAllLuckyPackageContexts() = default;

void CAllLuckyPackageContexts::addContexts(CLuckyPackageContext* context)
{
    m_contexts.emplace_back(context);
}

void CAllLuckyPackageContexts::clear()
{
    m_contexts.clear();
}

CLuckyPackageContext* CAllLuckyPackageContexts::getJustPurchasedContext()
{
    // The index counts all packages, not just the valid ones. It outlives clear(), hence the check
    // against the present size.
    const auto index = static_cast<size_t>(m_justPurchasedIndex);
    return m_justPurchasedIndex >= 0 && index < m_contexts.size() ? m_contexts[index].get() : nullptr;
}

bool CAllLuckyPackageContexts::isValid()
{
    return std::any_of(m_contexts.begin(), m_contexts.end(),
                       [](const auto& context) { return context->isValidPromotion(); });
}

void CAllLuckyPackageContexts::getValidContexts(std::vector<CLuckyPackageContext*>& contexts)
{
    // Appends, so what the caller's vector already holds stays.
    for (const auto& context : m_contexts)
        if (context->isValidPromotion())
            contexts.push_back(context.get());
}

int64_t CAllLuckyPackageContexts::getLongestEndTime()
{
    // Looks at expired packages, too; 0 if there are none.
    int64_t longest = 0;
    for (const auto& context : m_contexts)
        longest = std::max(longest, context->getEndTime());
    return longest;
}

int64_t CAllLuckyPackageContexts::getNearestDeadLine(int& index)
{
    std::vector<CLuckyPackageContext*> valid;
    getValidContexts(valid);
    const auto nearest =
        std::min_element(valid.begin(), valid.end(),
                         [](const auto* one, const auto* other) { return one->getEndTime() < other->getEndTime(); });
    // If the first of three packages is invalid and the last ends soonest, the index is 1, not 2.
    index = nearest == valid.end() ? -1 : static_cast<int>(nearest - valid.begin());
    return nearest == valid.end() ? -1 : (*nearest)->getEndTime();
}
