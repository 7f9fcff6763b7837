/*
 * Sends the castSkill action for one machine, with its object id as text, and hands the answer or
 * the failure on to the view set by setSkillGear; without a view, both outcomes are dropped.
 */
#include "Game/Progress/Skills/Cast/SkillGearRequest.h"

#include "Game/Progress/Skills/Cast/SkillGear.h"

SkillGearRequest::SkillGearRequest(int objectId)
{
    initWithMobile();
    setRequestType("castSkill");
    addActionParams("castSkill", true);
    addEntry("oid", std::to_string(objectId).c_str());
}

SkillGearRequest::~SkillGearRequest() = default;

void SkillGearRequest::setSkillGear(SkillGear* view)
{
    m_skillGear = view;
}

SkillGear* SkillGearRequest::getSkillGear() const
{
    return m_skillGear;
}

void SkillGearRequest::process(Zentik::IDataObject* root)
{
    if (m_skillGear)
        m_skillGear->getGotResponds(root);
}

void SkillGearRequest::processError()
{
    if (m_skillGear)
        m_skillGear->onFailed(isRefused());
}
