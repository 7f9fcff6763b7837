-- New VIP points come without a show on the sample farm.

function lauchAddVipPointAnim() end
