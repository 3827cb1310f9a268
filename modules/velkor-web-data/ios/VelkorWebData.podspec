Pod::Spec.new do |s|
  s.name             = 'VelkorWebData'
  s.version          = '1.0.0'
  s.summary          = 'Clears what pages have kept in the web views, and keeps the databases out of backups'
  s.author           = 'Velkor'
  s.license          = 'Proprietary'
  s.homepage         = 'https://velkor.invalid'
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '**/*.{h,m,swift}'
end
