/*
 * Keeps the packages on sale and answers which are valid, when they end and which has a given id.
 * Lookups share find, which stops at the first match in list order. Validity is worked out anew
 * each time, so an index from one call may not fit a list made by a later one.
 */
#include "Game/Offers/Promotion/CSalePackageContext.h"

#include "Engine/Base/Array.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

CSalePackageContext::CSalePackageContext() : m_packages(engine::Array::create()) {}

CSalePackageContext::~CSalePackageContext() = default;

void CSalePackageContext::clear()
{
    m_packages->removeAll();
}

engine::Array* CSalePackageContext::getValidPackageList()
{
    engine::Array* const valid = engine::Array::create();
    // The casts in this file don't check the type, so the list may hold nothing but CSalePackage
    // objects.
    for (engine::Object* const package : *m_packages)
        if (static_cast<CSalePackage*>(package)->isValidPackage())
            valid->addObject(package);
    return valid->count() ? valid : nullptr;
}

bool CSalePackageContext::isThereValidPackage()
{
    return find([](CSalePackage& package) { return package.isValidPackage(); });
}

int64_t CSalePackageContext::getNearestDeadLine(int& index)
{
    int64_t nearest = -1;
    index = -1;
    const engine::Array* const valid = getValidPackageList();
    // The list is null when nothing is valid; the loop is then skipped and both results stay -1.
    for (int i = 0; valid && i < valid->count(); ++i)
    {
        const int64_t end = static_cast<CSalePackage*>(valid->objectAtIndex(i))->getEndTime();
        // Skips what has ended by now and what doesn't end sooner than the best so far. At time
        // 100, ends of 300, 200 and 200 give 200 with index 1: the first of equals stays.
        if (end <= getServerSeconds() || (index >= 0 && end >= nearest))
            continue;
        nearest = end;
        index = i;
    }
    return nearest;
}

int64_t CSalePackageContext::getLatestDeadline()
{
    // 0 is the answer when no package is valid, unlike the -1 of getNearestDeadLine.
    int64_t latest = 0;
    for (engine::Object* const object : *m_packages)
        if (auto* const package = static_cast<CSalePackage*>(object); package->isValidPackage())
            latest = std::max(latest, package->getEndTime());
    return latest;
}

CSalePackage* CSalePackageContext::getPackageById(int id)
{
    return find([id](const CSalePackage& package) { return package.getId() == id; });
}

CSalePackage* CSalePackageContext::getNovicePackage()
{
    return find([](const CSalePackage& package) { return package.isPackageForNoviceProm(); });
}

template <class Test> CSalePackage* CSalePackageContext::find(Test&& fits) const
{
    for (engine::Object* const object : *m_packages)
        if (auto* const package = static_cast<CSalePackage*>(object); fits(*package))
            return package;
    return nullptr;
}
