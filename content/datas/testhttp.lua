-- Run by the developers' panels, to see what scripts can reach. They have no network of their own.
print("SettingsAddress: " .. RemoteSetControl.Instance.SettingsAddress)
print("PlayerID: " .. AccountMag.PlayerID)
